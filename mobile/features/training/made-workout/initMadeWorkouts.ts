import { onWorkoutEnded } from '#/shell/requests/workoutEnded';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { onServerUser, onUserChange } from '#/lib/session/userChange';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { invalidateDailyPlan } from './plan/planChanges';
import { DAILY_PLAN_KEY, PLAN_RECORDS_KEY } from './plan/storedKeys';

/** Call it once at the start. */
export function initMadeWorkouts() {
  onUserChange(() => keyValueStore.removeMany([DAILY_PLAN_KEY, PLAN_RECORDS_KEY]));
  onServerUser((user) => {
    void import('./plan/takeFirstWishes')
      .then(({ takeFirstWishes }) => takeFirstWishes(user))
      .catch(reportUnexpected); // tried again with the next answer
  });
  onWorkoutEnded(async ({ how, workout }) => {
    if (how !== 'finished') return;
    invalidateDailyPlan();
    await (await import('./plan/attachFinish')).attachFinish(workout);
  });
}
