import { closeWorkout } from './session/closeWorkout';
import { settleWorkout } from './session/workoutSaver';

/** Leaves the open workout without a last save, when the device gives up its records. No late save writes it back. */
export const forgetOpenWorkout = () => settleWorkout(closeWorkout);
