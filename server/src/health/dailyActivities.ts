import type { DailyActivity } from '@corvanta/shared/src/health/DailyActivity';
import { joinDailyActivities } from '@corvanta/shared/src/health/joinDailyActivities';
import type { ServerModule } from '../context.ts';

/** What people's devices note of each day: steps, sleep, water. */
export const dailyActivities: ServerModule = {
  syncedTables: {
    daily_activities: {
      // The id of a day follows from the person's public profile.
      hasSharedIds: true,
      join: (stored, sent, isKnown) =>
        joinDailyActivities(stored as DailyActivity, sent as DailyActivity, isKnown),
    },
  },
};
