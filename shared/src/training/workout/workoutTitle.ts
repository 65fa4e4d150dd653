import { exerciseName, inEnglish, type Translate } from '../../localization/phrase.ts';
import { nameRecoveries } from './recoveryActivities.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { getCountableWorkoutExercises, workoutExerciseDisplayName } from './workoutDataTypes.ts';

/** The title of a workout without one. It is stored in English, and so known again. */
export const DEFAULT_WORKOUT_TITLE = 'Workout';

/** Names a session after what is in it: "Squat", "Squat + 2 more". */
export function deriveFallbackWorkoutTitle(
  entries: readonly WorkoutDataEntry[],
  t: Translate = inEnglish,
): string {
  const exercises = getCountableWorkoutExercises(entries);
  const first = exercises[0] && workoutExerciseDisplayName(exercises[0], '').trim();
  if (!first) return nameRecoveries(entries, t) ?? DEFAULT_WORKOUT_TITLE;
  const exercise = t(exerciseName(first));
  return exercises.length > 1
    ? t('{exercise} + {count} more', { exercise, count: exercises.length - 1 })
    : exercise;
}
