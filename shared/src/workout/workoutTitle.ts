import { nameRecoveries } from './recoveryActivities.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { getCountableWorkoutExercises, workoutExerciseDisplayName } from './workoutDataTypes.ts';

/** The title of a workout without one. */
export const DEFAULT_WORKOUT_TITLE = 'Workout';

/** Names a restored session after what is in it: "Squat", "Squat + 2 more". */
export function deriveFallbackWorkoutTitle(entries: readonly WorkoutDataEntry[]): string {
  const exercises = getCountableWorkoutExercises(entries);
  const first = exercises[0] && workoutExerciseDisplayName(exercises[0], '').trim();
  if (!first) return nameRecoveries(entries) ?? DEFAULT_WORKOUT_TITLE;
  return exercises.length > 1 ? `${first} + ${exercises.length - 1} more` : first;
}
