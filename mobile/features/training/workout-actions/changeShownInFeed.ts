import { getWorkoutByIdentifier } from '@corvanta/shared/src/api/client/getWorkoutByIdentifier.generated';
import { persistWorkoutShowInFeedLocally } from '@corvanta/shared/src/training/workout/log/localWorkoutChanges';
import { optional } from '#/db/optional';
import { noteWithdrawn } from './withdrawnWorkouts';

/**
 * Shows a log to others or hides it. It counts only once the server says so, and fails otherwise: nobody is to believe
 * a workout hidden that others still see. The change itself stays, and goes out with a later sync.
 */
export async function changeShownInFeed(workoutId: string, showInFeed: boolean): Promise<void> {
  const keep = () => persistWorkoutShowInFeedLocally(workoutId, showInFeed, optional);
  if (!(await keep())) {
    // A new device may not have read all workouts yet.
    await optional.syncDatabase();
    if (!(await keep())) throw new Error('Workout unavailable');
  }
  noteWithdrawn(workoutId, !showInFeed);
  await optional.syncDatabase();
  const { data } = await getWorkoutByIdentifier(workoutId);
  if ((data?.showInFeed !== false) !== showInFeed) throw new Error('Privacy is still syncing');
}
