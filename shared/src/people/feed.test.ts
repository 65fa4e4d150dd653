import { describe, expect, test } from 'vitest';
import type { RecordedDanceSession } from '../activity/recordedSessions.ts';
import type { FeedItem } from './FeedItem.ts';
import {
  buildLocalRecordedActivityFeedOverlay,
  buildLocalWorkoutFeedOverlay,
  joinOverlays,
  mergeOptimisticWorkoutFeedRows,
} from './feedOverlay.ts';
import { type FeedPageQuery, postBelongsToFeed, prependUserPost, type UserPost } from './userPosts.ts';

const NOON = Date.parse('2026-06-10T12:00:00Z');
const hoursAgo = (hours: number) => new Date(NOON - hours * 3_600_000).toISOString();

const log = (workoutId: string, hours: number, change = {}) => ({
  workout: { workoutId, workoutType: 'Log' as const, workoutLogEndedAt: hoursAgo(hours), ...change },
  localSyncStatus: 'synced',
  isDirty: false,
});
const onServer = (id: string, hours: number, change: Partial<FeedItem> = {}): FeedItem => ({
  feedItemId: id,
  feedItemType: 'WORKOUT',
  eventDateTime: hoursAgo(hours),
  userClaps: 2,
  totalClaps: 9,
  workout: { workoutId: id, workoutTitle: 'Old', updatedAt: hoursAgo(0) },
  ...change,
});
const dance = (change: Partial<RecordedDanceSession> = {}): RecordedDanceSession => ({
  id: 'd1',
  startedAt: hoursAgo(2),
  durationSec: 600,
  styles: [],
  moments: [],
  ...change,
});
const idsOf = (rows: ReturnType<typeof mergeOptimisticWorkoutFeedRows>) =>
  rows.map(({ feedItem }) => feedItem.feedItemId ?? feedItem.fitnessActivity?.externalId);

describe("the person's own records in the feed", () => {
  test('a finished workout shows at once, and years of history stay out', () => {
    const overlay = buildLocalWorkoutFeedOverlay(
      [
        { ...log('unsent', 30), isDirty: true },
        log('just sent', 1),
        log('last year', 9000),
        log('open', 1, { workoutLogEndedAt: null }),
      ],
      'all',
    );
    const rows = mergeOptimisticWorkoutFeedRows([onServer('friend', 3)], overlay, { nowMs: NOON });
    expect(idsOf(rows)).toEqual(['just sent', 'friend', 'unsent']);
  });

  test('an unsent edit wins, but only the server counts the cheers', () => {
    const edited = { ...log('w', 2, { workoutTitle: 'New' }), isDirty: true };
    const overlay = buildLocalWorkoutFeedOverlay([edited], 'all');
    const [row] = mergeOptimisticWorkoutFeedRows([onServer('w', 2)], overlay, { nowMs: NOON });
    expect(row).toMatchObject({
      isDirty: true,
      feedItem: { userClaps: 2, totalClaps: 9, workout: { workoutTitle: 'New' } },
    });
  });

  test('what was hidden is gone before the server knows', () => {
    const overlay = buildLocalWorkoutFeedOverlay([log('w', 2, { showInFeed: false })], 'all');
    expect(mergeOptimisticWorkoutFeedRows([onServer('w', 2)], overlay, { nowMs: NOON })).toEqual([]);
  });

  test('a session stands once though the answer to its upload was lost', () => {
    const sessions = { dance: [dance()], studio: [], swim: [] };
    const overlay = joinOverlays(buildLocalRecordedActivityFeedOverlay(sessions, 'all'));
    expect(idsOf(mergeOptimisticWorkoutFeedRows([], overlay, { nowMs: NOON }))).toEqual(['dance:d1']);
    const uploaded: FeedItem = {
      feedItemId: 'a1',
      feedItemType: 'ACTIVITY',
      fitnessActivity: { fitnessActivityId: 'a1', externalId: 'dance:d1' },
    };
    expect(idsOf(mergeOptimisticWorkoutFeedRows([uploaded], overlay, { nowMs: NOON }))).toEqual(['a1']);
  });

  test('others never read what somebody keeps for themselves of a session', () => {
    const session = dance({
      rpe: 9,
      moments: [{ offsetSeconds: 5, label: 'Ouch' }],
      showMomentsInFeed: false,
    });
    const { rows } = buildLocalRecordedActivityFeedOverlay({ dance: [session], studio: [], swim: [] }, 'all');
    expect(JSON.stringify(rows)).not.toMatch(/Ouch|"rpe":9|private/);
  });
});

const post: UserPost = { userPostId: 'p', creatorProfileId: 'me', content: 'Hi' };

test.each<[FeedPageQuery | undefined, UserPost, boolean]>([
  [undefined, post, true],
  [{ feedType: 'all' }, post, true],
  [{ feedType: 'all', creatorProfileId: 'me' }, post, true],
  [{ feedType: 'all', creatorProfileId: 'somebody' }, post, false],
  [{ feedType: 'following', page: 2 }, post, false],
  [{ feedType: 'featured' }, post, false],
  [{ feedType: 'gym' }, post, false],
  [{ feedType: 'squad', squadId: 's' }, post, false],
  [{ feedType: 'squad', squadId: 's' }, { ...post, squadId: 's' }, true],
  [{ feedType: 'list', squadId: 'other' }, { ...post, squadId: 's' }, false],
  [{ feedType: 'all' }, { ...post, squadId: 's' }, false],
])('whether the page %o shows a new post', (query, written, expected) => {
  expect(postBelongsToFeed(written, query)).toBe(expected);
});

test('a post stands once on a page, and counts once', () => {
  const page = prependUserPost({ data: [onServer('w', 1)], pagination: { totalCount: 10 } }, post);
  const again = prependUserPost(page, { ...post, content: 'Hello' });
  expect(page.pagination?.totalCount).toBe(11);
  expect(again.pagination?.totalCount).toBe(11);
  expect(again.data?.map(({ feedItemDescription }) => feedItemDescription)).toEqual(['Hello', undefined]);
});
