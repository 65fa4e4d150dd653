import {
  readWishes,
  USUAL_WISHES,
  type WorkoutWishes,
} from '@corvanta/shared/src/training/optim/workoutWishes';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { WISHES_KEY } from './wishesKey';

const { update, ...store } = createPersonalStore(USUAL_WISHES, personalJson(WISHES_KEY, readWishes));

/** How each person on this device wants their workouts made. */
export const workoutWishes = {
  ...store,
  update: (change: (current: WorkoutWishes) => WorkoutWishes) => void update(change).catch(reportUnexpected), // the wishes last until the app closes
};
