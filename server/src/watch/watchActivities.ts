import { GARMIN_CREDIT, GARMIN_PROVIDER_ID } from '@corvanta/shared/src/health/garminNames';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { requireAccount } from '../account/accounts.ts';
import { openActivityRows } from '../activity/activityRows.ts';
import { sharesImports } from '../activity/sharesImports.ts';
import type { ServerContext } from '../context.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { activityHistory } from '../activity/sample-activities/activityHistory.ts';
import { openConnections } from '../health/wearables/connections.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

const COUNT = 4;
const DAYS = 10;

/** Plays what the service of a watch knows of a person: a few activities of the days before it was connected. */
export const openWatchActivities = oncePerServer((context: ServerContext) => {
  const connections = openConnections(context);
  const rows = openActivityRows(context);
  return {
    /** Takes over what is new. Nothing comes of a watch that isn't connected. */
    fetch: (userId: string) => {
      const nowMs = connections.findConnectedAt(userId);
      if (nowMs === null) return;
      // Who recorded with the phone that day had left the watch at home, and what is known comes only once.
      const recorded = new Set(rows.readAll(userId).map(dayOf));
      const showInFeed = sharesImports(context, userId);
      const unknown = activityHistory({ count: COUNT, days: DAYS, nowMs })
        .filter((activity) => !recorded.has(dayOf(activity)))
        .map((activity) => ({
          ...activity,
          source: 'GARMIN' as const,
          sourceAttribution: GARMIN_CREDIT,
          externalId: `${GARMIN_PROVIDER_ID}:${activity.startedAt}`,
          showInFeed,
        }));
      if (unknown.length === 0) return;
      inTransaction(context, () => {
        const owner = requireAccount(context, userId);
        for (const activity of unknown) rows.upsert(owner, activity);
      });
    },
  };
});

const dayOf = ({ startedAt }: { startedAt: string }) => toLocalYmd(new Date(startedAt));
