import type { ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';

const KG_PER_LB = 0.4536;
/** What each unit counts, and how much of the smallest one it is. A share has no size of its own. */
export const MEASURES = {
  KG: ['WEIGHT', 1],
  LB: ['WEIGHT', KG_PER_LB],
  '%': ['WEIGHT', 0],
  M: ['DISTANCE', 1],
  KM: ['DISTANCE', 1000],
  MI: ['DISTANCE', 1609.34],
  S: ['DURATION', 1],
  MIN: ['DURATION', 60],
  REPS: ['REPS', 1],
  RPE: ['RPE', 1],
  SETS: ['SETS', 1],
  REST: ['REST', 1],
} as const;
export type StepUnit = keyof typeof MEASURES;

/** Whether an exercise has what grows in this unit. */
export const isMeasuredIn = ({ exerciseData }: Pick<ImportedEntry, 'exerciseData'>, unit: StepUnit) =>
  unit === 'SETS'
    ? (exerciseData?.length ?? 0) > 1
    : (exerciseData?.some(({ setMeasurements }) =>
        setMeasurements?.some(
          ({ measurementCode, measurementValue }) =>
            measurementCode === MEASURES[unit][0] && !String(measurementValue ?? '-').startsWith('-'),
        ),
      ) ?? false);

/** A run or a ride: nobody does it twice for "2 sets each", but everybody a plank or a carry. */
export const isOneWay = (entry: Pick<ImportedEntry, 'exerciseData' | 'exerciseGroupType'>) =>
  entry.exerciseData?.length === 1 &&
  entry.exerciseGroupType !== 'CIRCUIT' &&
  !isMeasuredIn(entry, 'REPS') &&
  !entry.exerciseData[0]?.setMeasurements?.some(
    ({ measurementCode, measurementValue, preferredUnit }) =>
      (measurementCode === 'DURATION' && Number(measurementValue) <= LONGEST_HOLD) ||
      (measurementCode === 'DISTANCE' && preferredUnit === 'M' && Number(measurementValue) <= LONGEST_CARRY),
  );
const LONGEST_HOLD = 120;
const LONGEST_CARRY = 60;

/** A run that is told by its time or its way, and no exercise of which nothing is said yet. */
export const isRun = (entry: Pick<ImportedEntry, 'exerciseData' | 'exerciseGroupType'>) =>
  isOneWay(entry) && (isMeasuredIn(entry, 'MIN') || isMeasuredIn(entry, 'KM'));
