import { useEffect } from 'react';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

/**
 * Browsers fetch a screen's code when it is first opened. What somebody needs who trains in a basement is there before,
 * once the app is at rest. `fetchCode` stays the same.
 */
export function useFetchAhead(fetchCode: () => Promise<unknown>, isDue = true) {
  useEffect(
    () => (isDue ? scheduleIdleTask(() => void fetchCode().catch(() => {}), 1000).cancel : undefined),
    [fetchCode, isDue],
  );
}
