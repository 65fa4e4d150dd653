import { optional } from '#/db/optional';
import { saveOpenWorkout } from './session/workoutSaver';

/** Brings the open workout to the server as it is now, for what the server is to do with it. */
export async function syncOpenWorkout() {
  await saveOpenWorkout();
  await optional.syncDatabase();
}
