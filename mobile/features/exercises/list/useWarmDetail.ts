import { useEffect } from 'react';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

/** Browsers fetch a screen's code when it is first opened. An exercise's page must also open without the network. */
export function useWarmDetail() {
  useEffect(() => {
    const task = scheduleIdleTask(() => void import('../ExerciseDetailScreen').catch(() => {}), 1000);
    return task.cancel;
  }, []);
}
