import { findMeasurement, isEmptyValue } from '../measurements/measurementValue.ts';
import type { ExerciseSet, MeasurementValue, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { setCellLock, withCellLocks } from '../workout/sets/cellLocks.ts';
import { changeSet, withTarget } from '../workout/sets/editSets.ts';
import { parseAdditionalData } from '../workout/workoutDataTypes.ts';
import { type ExercisePrescription, progressionAdditionalData } from './progressionEntry.ts';
import { isSharePlanned, toShareText } from './trainingMaxShares.ts';

/** The entry with another rule, or with none. */
export function withPrescription(
  entry: WorkoutDataEntry,
  prescription: ExercisePrescription,
): WorkoutDataEntry {
  const { prescription: _before, ...others } = parseAdditionalData(entry) ?? {};
  const isEmpty = Object.values(prescription).every((value) => value === undefined);
  return { ...entry, additionalData: isEmpty ? others : { ...others, prescription } };
}

const FIRST_SHARE = 0.75;

/** Plans the exercise by this rule. Weights in kilograms and shares of a maximum don't say the same, so they go. */
export function withRule(
  entry: WorkoutDataEntry,
  rule: Extract<ExercisePrescription['rule'], 'linear' | 'percentTrainingMax'> | null,
): WorkoutDataEntry {
  const {
    rule: before,
    trainingMaxPercents: _shares,
    ...others
  } = progressionAdditionalData(entry).prescription ?? {};
  const ruled = withPrescription(entry, rule ? { ...others, rule } : others);
  const isShare = rule === 'percentTrainingMax';
  if (isShare === (before === 'percentTrainingMax')) return ruled;
  return {
    ...withCellLocks(ruled, []),
    exerciseData: (entry.exerciseData ?? []).map((set) =>
      findMeasurement(set, 'WEIGHT')
        ? withTarget(set, 'WEIGHT', isShare && !followsLift(set) ? toShareText(FIRST_SHARE) : null)
        : set,
    ),
  };
}

/** Writes what a set of a plan aims for. What its author says of a weight holds against what planning would make of it. */
export function writeTarget(
  entry: WorkoutDataEntry,
  setNumber: number,
  code: string,
  target: MeasurementValue,
): WorkoutDataEntry {
  const isShare = code === 'WEIGHT' && typeof target === 'number' && isSharePlanned(entry);
  const written = changeSet(entry, setNumber, (set) =>
    withTarget(set, code, isShare ? toShareText(target / 100) : target),
  );
  return code === 'WEIGHT' && written !== entry ? withWeightHeld(written, setNumber) : written;
}

/** Planning gives warm-ups and drop sets their share of the lift, unless their author wrote a weight. */
export function withWeightHeld(entry: WorkoutDataEntry, setNumber: number): WorkoutDataEntry {
  const set = entry.exerciseData?.find((one) => one.setNumber === setNumber);
  if (!set) return entry;
  const isWritten = !isEmptyValue(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder);
  const held = setCellLock(entry, setNumber, 'WEIGHT', isWritten && followsLift(set));
  const { prescription } = progressionAdditionalData(held);
  // An easier week that the app has built takes its share of the last weight.
  const isEasierByHand = isWritten && !followsLift(set) && prescription?.deload && !prescription.rule;
  return isEasierByHand ? withPrescription(held, { ...prescription, rule: 'fixed' }) : held;
}

/** Warm-ups, drop sets and the like, whose weight comes from that of the working sets. */
export const followsLift = ({ setType }: ExerciseSet) =>
  setType === 'warmup' || setType === 'dropset' || setType === 'myorep';
