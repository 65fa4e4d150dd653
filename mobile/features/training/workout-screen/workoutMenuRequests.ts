import { createListeners } from '@corvanta/shared/src/utils/createListeners';

/** `workoutMenuRequests.tell()` opens the menu of the open workout from outside its screen. */
export const workoutMenuRequests = createListeners();
