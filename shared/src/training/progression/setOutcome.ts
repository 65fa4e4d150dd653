import { findMeasurement, readNumber, readRange } from '../measurements/measurementValue.ts';
import type { ExerciseSet } from '../measurements/WorkoutDataEntry.ts';
import type { SetTarget } from './SetTarget.ts';

/** "hit" reached the goal, "in-range" what was asked at least. */
export type SetOutcome = 'hit' | 'in-range' | 'below';

/** Stored kilograms are rounded on their way through a record. */
const SAME_WEIGHT_KG = 0.000001;

/** How a completed set went against its target, by default the range it was planned with. */
export function setOutcome(
  set: ExerciseSet,
  target: SetTarget | null = getRangeTarget(set),
): SetOutcome | null {
  const reps = readNumber(findMeasurement(set, 'REPS')?.measurementValue);
  const goal = target?.reps ?? target?.maxReps ?? null;
  if (!set.setCompleted || reps === null || !target || goal === null) return null;
  const isEnough = reps >= (target.minReps ?? goal);
  const weight = readNumber(findMeasurement(set, 'WEIGHT')?.measurementValue) ?? 0;
  // More repetitions with less weight than planned don't reach the target.
  const isLighter = target.weightKg != null && weight < target.weightKg - SAME_WEIGHT_KG;
  if (reps >= goal && !isLighter) return 'hit';
  return isEnough ? 'in-range' : 'below';
}

function getRangeTarget(set: ExerciseSet): SetTarget | null {
  const range = readRange(findMeasurement(set, 'REPS')?.measurementPlaceholder);
  const weightKg = readNumber(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder);
  return range && { weightKg, minReps: range.min, maxReps: range.max };
}
