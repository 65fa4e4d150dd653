import type { WorkoutSources } from '@corvanta/shared/src/optim/makeWorkout';
import { getAllExercises } from '#/db/exercises/localExercises';
import { optional } from '#/db/optional';

/** Older ones say little about today. */
const MOST_LOGS = 200;

/** The catalogue and the person's latest logs. */
export async function readWorkoutSources(): Promise<WorkoutSources> {
  const [exercises, completedWorkouts] = await Promise.all([
    getAllExercises(),
    optional.queryLocalWorkouts({
      includeTemplates: false,
      onlyCompleted: true,
      sortBy: 'workoutLogEndedAt',
      limit: MOST_LOGS,
    }),
  ]);
  return { exercises, completedWorkouts };
}
