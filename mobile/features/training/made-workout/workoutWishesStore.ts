import { readWishes, USUAL_WISHES } from '@corvanta/shared/src/optim/workoutWishes';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';

/** How the person wants their workouts made. It stays on the device. */
export const workoutWishes = createPersistedExternalStore({
  initialValue: USUAL_WISHES,
  sanitize: readWishes,
  ...secureJson('cv-workout-wishes'),
});
