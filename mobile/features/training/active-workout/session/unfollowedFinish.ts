import { optional } from '#/db/optional';
import { announceWorkoutEnded, type EndedWorkout } from '#/shell/requests/workoutEnded';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { showAllFinished } from '../showFinished';
import { createWorkoutNotes } from './createWorkoutNotes';

/** They are being finished until everything that follows a finish is done. */
const finishing = createWorkoutNotes('workout-finishing-v1');
export const noteFinish = finishing.add;

/** Whether this device was closed in the middle of finishing the workout. */
export const isBeingFinished = async (workoutId: string) => (await finishing.read()).includes(workoutId);

/** Starts what follows a finished workout, such as moving the program forward. */
export async function followFinish(workout: EndedWorkout['workout']) {
  await announceWorkoutEnded({ how: 'finished', workout });
  await finishing.remove(workout.workoutId ?? '').catch(reportUnexpected);
}

/** Does what the app had left to do when it was closed in the middle of finishing a workout. */
export async function resumeFinish() {
  await showAllFinished();
  for (const workoutId of await finishing.read().catch(() => [])) {
    const workout = await optional.getLocalWorkoutById(workoutId);
    if (workout?.workoutLogEndedAt) await followFinish(workout);
    else await finishing.remove(workoutId);
  }
}
