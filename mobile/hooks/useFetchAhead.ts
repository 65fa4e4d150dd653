import { useEffect } from 'react';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { importAhead } from '#/platform/code/importAhead';

/**
 * Browsers fetch a screen's code when it is first opened. What somebody needs who trains in a basement is there before,
 * once the app is at rest: what is asked for first comes first. `fetchCode` stays the same.
 */
export function useFetchAhead(fetchCode: () => Promise<unknown>, isDue = true) {
  useEffect(
    () =>
      isDue
        ? scheduleIdleTask(() => void importAhead(fetchCode).catch(reportUnexpected), 1000).cancel
        : undefined,
    [fetchCode, isDue],
  );
}
