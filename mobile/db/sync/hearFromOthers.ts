import { isOnline } from '#/lib/connectivity/connectivity';
import { syncDatabase } from './syncDatabase';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const LONGEST_WAIT_MS = 1000;

/**
 * Fetches what other devices have changed, before something is done that their changes matter to. Never fails, and goes on
 * after a second at most.
 */
export async function hearFromOthers(): Promise<void> {
  if (!isOnline()) return;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, LONGEST_WAIT_MS);
  });
  await Promise.race([syncDatabase().catch(reportUnexpected), late]);
  clearTimeout(timer);
}
