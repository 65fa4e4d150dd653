import { onWorkoutEnded } from '#/shell/requests/workoutEnded';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { onServerUser, onUserChange } from '#/lib/session/userChange';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { invalidateDailyPlan } from './plan/planChanges';
import { takeFirstWishes } from './plan/takeFirstWishes';
import { DAILY_PLAN_KEY, PLAN_RECORDS_KEY } from './plan/storedKeys';

/** Call it once at the start. */
export function initMadeWorkouts() {
  onUserChange(() => keyValueStore.removeMany([DAILY_PLAN_KEY, PLAN_RECORDS_KEY]));
  // Tried again with the next answer.
  onServerUser((user) => void takeFirstWishes(user).catch(reportUnexpected));
  onWorkoutEnded(async ({ how, workout }) => {
    if (how !== 'finished') return;
    invalidateDailyPlan();
    await (await import('./plan/attachFinish')).attachFinish(workout);
  });
}
