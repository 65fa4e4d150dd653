import { optional } from '#/db/optional';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';
import { createWorkoutNotes } from './session/createWorkoutNotes';
import { getStoredShareToFeedSync } from './shareToFeed';

/** Finished workouts that are hidden until their owner comes past the question who may see them. */
const unasked = createWorkoutNotes('workout-unposted-v1');

/** Call this before a workout is stored as hidden for that long. */
export const noteUnasked = unasked.add;

/** Shows a finished workout to whom the person has last chosen, once they have left its pages. */
export async function showFinished(workoutId: string) {
  if (!(await unasked.read()).includes(workoutId)) return;
  const showInFeed = getStoredShareToFeedSync();
  await optional.changeLocalWorkout(workoutId, (stored) => ({ ...stored, showInFeed }));
  await unasked.remove(workoutId);
  requestDeferredDatabaseSync();
}

/** Does the same for whoever closed the app on those pages. */
export async function showAllFinished() {
  for (const workoutId of await unasked.read().catch(() => [])) await showFinished(workoutId);
}
