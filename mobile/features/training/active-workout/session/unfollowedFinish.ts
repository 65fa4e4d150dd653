import { optional } from '#/db/optional';
import { createTurns } from '#/lib/turns/createTurns';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { announceWorkoutEnded, type EndedWorkout } from '#/shell/requests/workoutEnded';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Names the logs that are being finished until everything that follows a finish is done, with blanks between them. */
const KEY = 'workout-finishing-v1';

const inTurn = createTurns();

const readNoted = async () => (await keyValueStore.get(KEY))?.split(' ').filter(Boolean) ?? [];

const changeNoted = (change: (ids: readonly string[]) => readonly string[]) =>
  inTurn(async () => {
    const ids = change(await readNoted());
    await (ids.length > 0 ? keyValueStore.set(KEY, ids.join(' ')) : keyValueStore.remove(KEY));
  });

const forgetFinish = (workoutId: string) => changeNoted((ids) => ids.filter((id) => id !== workoutId));

/** Never fails: without the note only an app that dies in this moment leaves something undone. */
export const noteFinish = (workoutId: string) =>
  changeNoted((ids) => [...new Set([...ids, workoutId])]).catch(reportUnexpected);

/** Whether this device was closed in the middle of finishing the workout. */
export const isBeingFinished = async (workoutId: string) => (await readNoted()).includes(workoutId);

/** Starts what follows a finished workout, such as moving the program forward. */
export async function followFinish(workout: EndedWorkout['workout']) {
  await announceWorkoutEnded({ how: 'finished', workout });
  await forgetFinish(workout.workoutId ?? '').catch(reportUnexpected);
}

/** Does what the app had left to do when it was closed in the middle of finishing a workout. */
export async function resumeFinish() {
  for (const workoutId of await readNoted().catch(() => [])) {
    const workout = await optional.getLocalWorkoutById(workoutId);
    if (workout?.workoutLogEndedAt) await followFinish(workout);
    else await forgetFinish(workoutId);
  }
}
