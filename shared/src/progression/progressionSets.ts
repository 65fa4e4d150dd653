import { findMeasurement, readNumber } from '../workout/measurementValue.ts';
import type { ExerciseSet, MeasurementValue } from '../workout/Workout.ts';

const OTHER_LOADS: readonly string[] = [
  'BODYWEIGHT_PLUS_WEIGHT',
  'BODYWEIGHT_MINUS_ASSISTANCE',
  'DURATION',
  'DISTANCE',
];

/** A working set of weight and repetitions: what progression counts. */
export function isProgressionSet({ setType, setMeasurements = [] }: ExerciseSet): boolean {
  const codes = setMeasurements.map((one) => one.measurementCode);
  return (
    (!setType || setType === 'normal' || setType === 'failure') &&
    codes.includes('WEIGHT') &&
    codes.includes('REPS') &&
    !codes.some((code) => OTHER_LOADS.includes(code))
  );
}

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
  const target = progressionTargetRpe(findMeasurement(set, 'RPE')?.measurementPlaceholder);
  return target !== null && target > 0 && target <= 10 ? Math.min(MOST_REPS_IN_RESERVE, 10 - target) : null;
}
