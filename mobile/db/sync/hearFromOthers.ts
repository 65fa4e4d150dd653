import { inTime } from '@corvanta/shared/src/utils/inTime';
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
  await inTime(syncDatabase().catch(reportUnexpected), LONGEST_WAIT_MS, () => {});
}
