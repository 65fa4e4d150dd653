import { findMeasurement, isEmptyValue } from '../measurements/measurementValue.ts';
import { progressionRepRange } from '../workout/progressionRepRange.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { prescribedRange } from './planRepRange.ts';
import { isLockedCell, progressionAdditionalData } from './progressionEntry.ts';
import { isPlannedSet } from './progressionSets.ts';

export interface ExercisePlan {
  sets: number;
  minReps: number | null;
  maxReps: number | null;
  repsLabel: string | null;
  /** As written, such as "8" or "RPE 7-8". */
  effort: string | null;
}

/** What an entry plans in total, such as three sets of 8-12, or null if it plans nothing. */
export function exercisePlan(entry: WorkoutDataEntry): ExercisePlan | null {
  const { progressionLocks, prescription } = progressionAdditionalData(entry);
  const sets = (entry.exerciseData ?? []).filter(isPlannedSet);
  const planned = (set: ExerciseSet | undefined, code: string) =>
    set && !isLockedCell(progressionLocks, set, code)
      ? findMeasurement(set, code)?.measurementPlaceholder
      : undefined;
  const hasRange = (set: ExerciseSet) => {
    const range = progressionRepRange(planned(set, 'REPS'));
    return range !== null && range[0] < range[1];
  };
  const focus = sets.find((set) => !set.setCompleted) ?? sets.find(hasRange);
  const range = prescribedRange(prescription) ?? progressionRepRange(planned(focus, 'REPS'));
  const effort =
    planned(focus, 'RPE') ??
    planned(
      sets.find((set) => !isEmptyValue(planned(set, 'RPE'))),
      'RPE',
    ) ??
    null;
  if (!range && effort === null) return null;
  const [minReps, maxReps] = range ?? [null, null];
  return {
    sets: sets.length,
    minReps,
    maxReps,
    repsLabel: range && (minReps === maxReps ? String(minReps) : `${minReps}-${maxReps}`),
    effort: isEmptyValue(effort) ? null : String(effort),
  };
}
