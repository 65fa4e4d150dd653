import { reporter } from '#/lib/reporting/reporter';
import { getAppPhase } from '#/platform/app-state/appState';

const PATIENCE_MS = 20_000;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Reports a start that does not reach the first screen while a person looks on: no error would tell of it. */
export function startWatchdog() {
  timer ??= setTimeout(() => {
    if (getAppPhase() !== 'active') return;
    reporter.captureMessage('Start-up has not reached the first screen', { level: 'warning' });
  }, PATIENCE_MS);
}

export const stopWatchdog = () => clearTimeout(timer);
