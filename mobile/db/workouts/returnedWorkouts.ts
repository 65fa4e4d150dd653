import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';

/** Told of each workout that comes back after its deletion here, because another device had finished it by then. */
export const returnedWorkouts = createListeners<[Workout]>();
