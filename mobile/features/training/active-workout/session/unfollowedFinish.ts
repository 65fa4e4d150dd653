import { optional } from '#/db/optional';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { announceWorkoutEnded, type EndedWorkout } from '../workoutEnded';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Names the log that is being finished until everything that follows a finish is done. */
const KEY = 'workout-finishing-v1';

/** Never fails: without the note only an app that dies in this moment leaves something undone. */
export const noteFinish = (workoutId: string) => keyValueStore.set(KEY, workoutId).catch(reportUnexpected);

/** Whether this device was closed in the middle of finishing the workout. */
export const isBeingFinished = async (workoutId: string) => (await keyValueStore.get(KEY)) === workoutId;

/** Starts what follows a finished workout, such as moving the program forward. */
export async function followFinish(workout: EndedWorkout['workout']) {
  await announceWorkoutEnded({ how: 'finished', workout });
  await keyValueStore.remove(KEY).catch(reportUnexpected);
}

/** Does what the app had left to do when it was closed in the middle of finishing a workout. */
export async function resumeFinish() {
  const workoutId = await keyValueStore.get(KEY).catch(() => null);
  if (!workoutId) return;
  const workout = await optional.getLocalWorkoutById(workoutId);
  if (workout?.workoutLogEndedAt) await followFinish(workout);
  else await keyValueStore.remove(KEY);
}
