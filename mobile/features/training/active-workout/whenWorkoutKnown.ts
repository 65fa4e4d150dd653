import { activeWorkoutStore } from './activeWorkoutStore';
import { hasRestoredStore } from './session/followActiveLog';

/** Whether a workout is open, as soon as the database has said so. The screens don't wait for it. */
export const whenWorkoutKnown = () =>
  new Promise<'none' | 'open'>((resolve) => {
    const answer = () => {
      if (!hasRestoredStore.getSnapshot()) return;
      stop();
      resolve(activeWorkoutStore.getSnapshot() ? 'open' : 'none');
    };
    const stop = hasRestoredStore.subscribe(answer);
    answer();
  });
