import { reporter } from '#/lib/reporting/reporter';
import { getAppPhase } from '#/platform/app-state/appState';

const PATIENCE_MS = 20_000;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Reports when the app doesn't reach its first screen while a person is watching. No error would tell of that. */
export function startWatchdog() {
  timer ??= setTimeout(() => {
    if (getAppPhase() !== 'active') return;
    reporter.captureMessage('Start-up has not reached the first screen', { level: 'warning' });
  }, PATIENCE_MS);
}

export const stopWatchdog = () => clearTimeout(timer);
