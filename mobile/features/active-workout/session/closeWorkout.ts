import { NEW_VIEW, restStore, workoutViewStore } from '../activeWorkoutStore';
import { clearWorkoutState } from '../workoutPersistence';
import { showStoredWorkout } from './workoutSaver';

/** Leaves the workout: nothing of it is on screen any more, and no restart brings it back from the snapshot. */
export async function closeWorkout() {
  showStoredWorkout(null);
  restStore.set(null);
  workoutViewStore.set(NEW_VIEW);
  await clearWorkoutState();
}
