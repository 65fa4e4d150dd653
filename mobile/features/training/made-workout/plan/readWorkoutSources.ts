import { markFavorites } from '@corvanta/shared/src/training/exercises/markFavorites';
import type { WorkoutSources } from '@corvanta/shared/src/training/optim/makeWorkout';
import { observeFavoriteExerciseCodes } from '#/db/exercises/exerciseUserData';
import { getAllExercises } from '#/db/exercises/localExercises';
import { optional } from '#/db/optional';
import { readOnce } from '#/db/record/live';

/** Older ones say little about today. */
const MOST_LOGS = 200;

/** The catalogue and the person's latest logs. */
export async function readWorkoutSources(): Promise<WorkoutSources> {
  const [exercises, favorites, completedWorkouts] = await Promise.all([
    getAllExercises(),
    readOnce(observeFavoriteExerciseCodes()),
    optional.queryLocalWorkouts({
      includeTemplates: false,
      onlyCompleted: true,
      sortBy: 'workoutLogEndedAt',
      limit: MOST_LOGS,
    }),
  ]);
  return { exercises: markFavorites(exercises, favorites), completedWorkouts };
}
