import { findMeasurement, readNumber } from '../measurements/measurementValue.ts';
import type { ExerciseSet, MeasurementValue } from '../measurements/WorkoutDataEntry.ts';

const OTHER_LOADS: readonly string[] = [
  'BODYWEIGHT_PLUS_WEIGHT',
  'BODYWEIGHT_MINUS_ASSISTANCE',
  'DURATION',
  'DISTANCE',
];

/** What else makes repetitions harder or easier than the body's weight alone. */
const NOT_BODYWEIGHT: readonly string[] = [
  ...OTHER_LOADS,
  'WEIGHT',
  'HOLD_DURATION',
  'RESISTANCE_BAND',
  'ASSISTED_RESISTANCE_BAND',
  'JUMP_HEIGHT',
];

const isWorkingSet = ({ setType }: ExerciseSet) => !setType || setType === 'normal' || setType === 'failure';

const hasCodes = ({ setMeasurements = [] }: ExerciseSet, wanted: string[], unwanted: readonly string[]) => {
  const codes = setMeasurements.map((one) => one.measurementCode);
  return wanted.every((code) => codes.includes(code)) && !codes.some((code) => unwanted.includes(code));
};

/** A working set of weight and repetitions: what progression counts. */
export const isProgressionSet = (set: ExerciseSet) =>
  isWorkingSet(set) && hasCodes(set, ['WEIGHT', 'REPS'], OTHER_LOADS);

/** Whether it is a working set with only repetitions, such as push-ups. */
export const isBodyweightRepsSet = (set: ExerciseSet) =>
  isWorkingSet(set) && hasCodes(set, ['REPS'], NOT_BODYWEIGHT);

export const isPlannedSet = (set: ExerciseSet) => isProgressionSet(set) || isBodyweightRepsSet(set);

const EFFORT = /^(\d+(?:\.\d+)?)(?:\s*[-‒–—―]\s*(\d+(?:\.\d+)?))?$/;

/** The planned effort as one number: of "RPE 7-8", 7.5. */
export function progressionTargetRpe(planned: MeasurementValue | undefined): number | null {
  const number = readNumber(planned);
  if (number !== null || typeof planned !== 'string') return number;
  const match = EFFORT.exec(planned.replaceAll(/\brpe\b|[@~]/gi, '').trim());
  if (!match) return null;
  const [low, high] = [Number(match[1]), Number(match[2] ?? match[1])];
  return low <= high ? (low + high) / 2 : null;
}

const MOST_REPS_IN_RESERVE = 5;

/** How many repetitions the set is meant to leave undone. */
export function plannedRir(set: ExerciseSet): number | null {
  if (set.setType === 'failure') return 0;
  return targetRirFromRpe(progressionTargetRpe(findMeasurement(set, 'RPE')?.measurementPlaceholder));
}

export const targetRirFromRpe = (rpe: number | null): number | null =>
  rpe !== null && rpe > 0 && rpe <= 10 ? Math.min(MOST_REPS_IN_RESERVE, 10 - rpe) : null;
