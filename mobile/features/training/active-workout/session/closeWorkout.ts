import { forgetSession } from '../activeWorkoutStore';
import { clearWorkoutState } from '../workoutPersistence';
import { showStoredWorkout } from './workoutSaver';

/** Leaves the workout: nothing of it is on screen any more, and no restart brings it back from the snapshot. */
export async function closeWorkout() {
  showStoredWorkout(null);
  forgetSession();
  await clearWorkoutState();
}
