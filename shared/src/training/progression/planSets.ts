import { findMeasurement, readNumber } from '../measurements/measurementValue.ts';
import type { ExerciseSet } from '../measurements/WorkoutDataEntry.ts';
import { type SetOutcome, setOutcome } from './setOutcome.ts';
export interface RepAim {
  setNumber: number;
  reps?: number | null;
  maxReps?: number | null;
}

/** How a completed set went: against its single planned number within the exercise's range, else against its range. */
export function setOutcomeFor(
  set: ExerciseSet,
  range?: { minReps?: number | null; maxReps?: number | null } | null,
): SetOutcome | null {
  const reps = readNumber(findMeasurement(set, 'REPS')?.measurementPlaceholder);
  if (reps === null) return setOutcome(set);
  const weightKg = readNumber(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder);
  return setOutcome(set, {
    weightKg,
    reps,
    minReps: range?.minReps ?? reps,
    maxReps: range?.maxReps ?? reps,
  });
}
