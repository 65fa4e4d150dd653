import { addDaysYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import { optional } from '#/db/optional';
import { healthPlatform } from '#/platform/health/health';
import { backfillCursor } from '../access/backfillCursor';
import { getHealthOwner } from '../access/healthOwner';
import { readDailyMetricsRange } from './readDailyMetrics';
import { storeDays } from './storeDays';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const DAYS_BACK = 365;
const CHUNK_DAYS = 90;

let running: Promise<void> | null = null;

/** Fills the days of the past year, the latest first. Goes on where it stopped. One runs at a time; it never rejects. */
export function backfillHistoricalDailyMetrics(creatorProfileId: string): Promise<void> {
  running ??= backfill(creatorProfileId)
    .catch(reportUnexpected) // the cursor keeps the last chunk that arrived
    .finally(() => {
      running = null;
    });
  return running;
}

async function backfill(creatorProfileId: string) {
  const floor = addDaysYmd(todayIso(), -DAYS_BACK);
  let stored = 0;
  while (getHealthOwner() === creatorProfileId) {
    const cursors = backfillCursor.getSnapshot();
    const cursor = cursors[creatorProfileId] ?? todayIso();
    if (cursor <= floor) break;
    const end = addDaysYmd(cursor, -1);
    const earliest = addDaysYmd(end, 1 - CHUNK_DAYS);
    const start = earliest < floor ? floor : earliest;
    const { rows, isRead } = await readDailyMetricsRange(
      start,
      end,
      await healthPlatform.getGrantedPermissions(),
    );
    if (!isRead) break;
    // More access was granted meanwhile, so that the year begins anew.
    if (backfillCursor.getSnapshot() !== cursors) continue;
    stored += await storeDays(creatorProfileId, rows);
    if (backfillCursor.getSnapshot() === cursors) {
      backfillCursor.set({ ...cursors, [creatorProfileId]: start });
    }
  }
  if (stored > 0) await optional.syncDatabase().catch(reportUnexpected);
}
