import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import type { CoachingFeedItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

const RECENT_MS = 7 * 24 * 60 * 60 * 1000;
/** Of each client. */
const MOST_ITEMS = 500;

/** What a coach's clients have logged in the last days, the newest first. */
export const openClientFeed = oncePerServer(({ database, now }: ServerContext) => {
  const clients = `SELECT client_id FROM coaching_relationships WHERE coach_id = :coach AND status = 'ACTIVE'`;
  const commented = `EXISTS (SELECT 1 FROM feed_comments WHERE feed_item_id = id AND feed_comments.user_id = :coach)`;
  const select = database.prepare(`
    SELECT *, ${commented} AS commented, creator_profile_id FROM (
      SELECT *, row_number() OVER (PARTITION BY user_id ORDER BY at DESC) AS place FROM (
      SELECT 'WORKOUT' AS kind, row_id AS id, user_id, payload ->> 'workoutLogEndedAt' AS at, payload FROM sync_rows
      WHERE table_name = 'workouts' AND NOT is_deleted AND payload ->> 'workoutLogEndedAt' >= :since
        AND user_id IN (${clients})
      UNION ALL
      SELECT 'ACTIVITY', fitness_activity_id, user_id, activity ->> 'endedAt', activity FROM fitness_activities
      WHERE activity ->> 'endedAt' >= :since AND user_id IN (${clients})
      UNION ALL
      SELECT 'WEIGH_IN', row_id, user_id, payload ->> 'recordedAt', payload FROM sync_rows
      WHERE table_name = 'weight_log' AND NOT is_deleted AND payload ->> 'recordedAt' >= :since
        AND user_id IN (${clients})
    )) JOIN accounts USING (user_id)
    WHERE place <= ${MOST_ITEMS} ORDER BY at DESC`);

  return {
    list: (coachId: string): CoachingFeedItem[] =>
      select.all({ coach: coachId, since: new Date(now() - RECENT_MS).toISOString() }).map((row) => ({
        id: String(row.id),
        kind: row.kind as CoachingFeedItem['kind'],
        creatorProfileId: String(row.creator_profile_id),
        at: String(row.at),
        ...describe(row.kind as CoachingFeedItem['kind'], String(row.payload)),
        coachCommented: row.commented === 1,
      })),
  };
});

function describe(kind: CoachingFeedItem['kind'], payload: string): Partial<CoachingFeedItem> {
  const record: unknown = JSON.parse(payload);
  switch (kind) {
    case 'WORKOUT':
      return { title: (record as Workout).workoutTitle ?? null };
    case 'ACTIVITY': {
      const { title, distanceMeters, durationSeconds } = record as FitnessActivity;
      return { title: title ?? null, distanceMeters: distanceMeters ?? null, durationSeconds };
    }
    case 'WEIGH_IN':
      return { weightKg: (record as WeightLogEntry).weightKg };
  }
}
