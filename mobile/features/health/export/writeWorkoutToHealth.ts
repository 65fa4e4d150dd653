import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getT } from '#/lib/localization/chosenLanguage';
import { writeActivityToHealth } from './writeActivityToHealth';

/**
 * Writes a finished workout. Its id is the record's, since what follows a workout's end is caught up after a crash and
 * may run twice. Resolves to whether it is there.
 */
export async function writeWorkoutToHealth(workout: Workout): Promise<boolean> {
  const { workoutId, workoutTitle, workoutLogStartedAt, workoutLogEndedAt } = workout;
  if (!workoutId || !workoutLogStartedAt || !workoutLogEndedAt) return false;
  return writeActivityToHealth({
    activityType: 'STRENGTH',
    source: 'MANUAL',
    title: workoutTitle || getT()('Corvanta Workout'),
    startedAt: workoutLogStartedAt,
    endedAt: workoutLogEndedAt,
    durationSeconds: workout.workoutLogDuration ?? 0,
    externalId: workoutId,
    showInFeed: false,
  });
}
