import type { GetFeedIndexQueryParamsFeedTypeEnum as FeedType } from '../api/valueSets/getFeedIndexQueryParamsFeedTypeEnum.generated.ts';
import type {
  RecordedDanceSession,
  RecordedStudioSession,
  RecordedSwimSession,
} from '../activity/recordedSessions.ts';
import type { CreatorProfile } from '../account/CreatorProfile.ts';
import type { Workout } from '../training/workout/Workout.ts';
import type { FeedItem } from './FeedItem.ts';
import {
  getFeedItemEventTime,
  getFeedItemStableKey,
  getRecordedSessionSyncStatus,
  recordedDanceSessionToFeedItem,
  recordedStudioSessionToFeedItem,
  recordedSwimSessionToFeedItem,
  type SessionSyncStatus,
  workoutToFeedItem,
} from './feedItems.ts';

/** A row of the feed, and where it comes from. */
export interface FeedOverlayRow {
  feedItem: FeedItem;
  /** Null for the server's rows. */
  localSyncStatus: string | null;
  source: 'server' | 'local';
  /** The device has something of it that the server hasn't. */
  isDirty: boolean;
}

/** What the device lays over the server's rows. */
export interface LocalFeedOverlay {
  rows: FeedOverlayRow[];
  /** The person has hidden these, whether the server knows it or not. */
  suppressedKeys: ReadonlySet<string>;
}

interface LocalWorkout {
  workout: Workout;
  localSyncStatus: string;
  isDirty: boolean;
}

/** The feeds in which people see themselves among others. */
const SHOWS_OWN: readonly FeedType[] = ['all', 'following', 'global'];

const isShown = (showInFeed: boolean | undefined, feedType: FeedType) =>
  showInFeed !== false && SHOWS_OWN.includes(feedType);

export const isCompletedWorkoutFeedCandidate = ({ workoutType = 'Log', workoutLogEndedAt }: Workout) =>
  workoutType === 'Log' && Boolean(workoutLogEndedAt);

export function buildLocalWorkoutFeedOverlay(
  workouts: readonly LocalWorkout[],
  feedType: FeedType,
  profile?: CreatorProfile | null,
): LocalFeedOverlay {
  const rows: FeedOverlayRow[] = [];
  const suppressedKeys = new Set<string>();
  for (const { workout, localSyncStatus, isDirty } of workouts) {
    if (!isCompletedWorkoutFeedCandidate(workout)) continue;
    const feedItem = workoutToFeedItem(workout, profile);
    if (isShown(workout.showInFeed, feedType)) {
      rows.push({ feedItem, localSyncStatus, isDirty, source: 'local' });
    } else if (feedType === 'all' && workout.showInFeed === false) {
      addSuppressedActivityKey(suppressedKeys, feedItem);
    }
  }
  return { rows, suppressedKeys };
}

export interface RecordedSessions {
  dance: readonly RecordedDanceSession[];
  studio: readonly RecordedStudioSession[];
  swim: readonly RecordedSwimSession[];
}

export function buildLocalRecordedActivityFeedOverlay(
  { dance, studio, swim }: RecordedSessions,
  feedType: FeedType,
  profile?: CreatorProfile | null,
): LocalFeedOverlay {
  const suppressedKeys = new Set<string>();
  if (feedType === 'featured') return { rows: [], suppressedKeys };
  const projected = [
    ...dance.map((session) => ({ session, item: recordedDanceSessionToFeedItem(session, profile) })),
    ...studio.map((session) => ({ session, item: recordedStudioSessionToFeedItem(session, profile) })),
    ...swim.map((session) => ({ session, item: recordedSwimSessionToFeedItem(session, profile) })),
  ];
  const rows: FeedOverlayRow[] = [];
  for (const { session, item } of projected) {
    if (isShown(session.showInFeed, feedType)) {
      rows.push(buildLocalActivityRow(item, getRecordedSessionSyncStatus(session)));
    } else if (feedType === 'all') {
      addSuppressedActivityKey(suppressedKeys, item);
    }
  }
  return { rows: rows.toSorted(byTime), suppressedKeys };
}

const buildLocalActivityRow = (feedItem: FeedItem, status: SessionSyncStatus): FeedOverlayRow => ({
  feedItem,
  localSyncStatus: status,
  isDirty: status !== 'synced',
  source: 'local',
});

export function addSuppressedActivityKey(keys: Set<string>, item: FeedItem) {
  const key = getFeedItemStableKey(item);
  if (key) keys.add(key);
}

/** One overlay of several. */
export const joinOverlays = (...overlays: readonly LocalFeedOverlay[]): LocalFeedOverlay => ({
  rows: overlays.flatMap(({ rows }) => rows),
  suppressedKeys: new Set(overlays.flatMap(({ suppressedKeys }) => [...suppressedKeys])),
});

/**
 * The page on screen was read before the last sync. Without this time, a card would vanish in the moment in which it
 * has been sent. What is older stays out, or years of history would stand below the first page.
 */
const RECENT_WINDOW_MS = 6 * 60 * 60 * 1000;

interface MergeOptions {
  nowMs?: number;
  recentWindowMs?: number;
}

/** The server's rows with the device's own laid over them, the latest first. */
export function mergeOptimisticWorkoutFeedRows(
  items: readonly FeedItem[],
  { rows, suppressedKeys }: LocalFeedOverlay,
  { nowMs = Date.now(), recentWindowMs = RECENT_WINDOW_MS }: MergeOptions = {},
): FeedOverlayRow[] {
  const byKey = new Map<string, FeedOverlayRow>();
  const withoutKey: FeedOverlayRow[] = [];
  /** When the answer to an upload was lost, only the external id tells that the server has the session. */
  const sent = new Set<string>();
  for (const feedItem of items) {
    const key = getFeedItemStableKey(feedItem);
    const row: FeedOverlayRow = { feedItem, localSyncStatus: null, isDirty: false, source: 'server' };
    if (feedItem.fitnessActivity?.externalId) sent.add(feedItem.fitnessActivity.externalId);
    if (!key) withoutKey.push(row);
    else if (!suppressedKeys.has(key)) byKey.set(key, row);
  }
  for (const local of rows.toSorted(byTime)) {
    const key = getFeedItemStableKey(local.feedItem);
    const stored = key ? byKey.get(key) : undefined;
    if (key && suppressedKeys.has(key)) {
      byKey.delete(key);
    } else if (key && stored) {
      if (!shouldPreferLocalRow(local, stored.feedItem)) continue;
      byKey.set(key, { ...local, feedItem: mergeLocalFeedItem(stored.feedItem, local.feedItem) });
    } else if (shouldIncludeLocalRowWithoutServer(local, nowMs, recentWindowMs)) {
      if (key) byKey.set(key, local);
      else if (!sent.has(local.feedItem.fitnessActivity?.externalId ?? '')) withoutKey.push(local);
    }
  }
  return [...byKey.values(), ...withoutKey]
    .map((row) => ({
      row,
      at: getFeedItemEventTime(row.feedItem),
      key: getFeedItemStableKey(row.feedItem) ?? '',
    }))
    .toSorted((a, b) => b.at - a.at || a.key.localeCompare(b.key))
    .map(({ row }) => row);
}

const byTime = (a: FeedOverlayRow, b: FeedOverlayRow) =>
  getFeedItemEventTime(b.feedItem) - getFeedItemEventTime(a.feedItem);

const shouldIncludeLocalRowWithoutServer = (row: FeedOverlayRow, nowMs: number, recentWindowMs: number) =>
  row.isDirty || nowMs - getFeedItemEventTime(row.feedItem) <= recentWindowMs;

export function shouldPreferLocalRow({ isDirty, feedItem }: FeedOverlayRow, onServer: FeedItem): boolean {
  if (isDirty) return true;
  const record = feedItem.feedItemType === 'ACTIVITY' ? 'fitnessActivity' : 'workout';
  const changedAt = (item: FeedItem) => Date.parse(item[record]?.updatedAt ?? '') || 0;
  return changedAt(feedItem) > changedAt(onServer);
}

/** The device's copy over the server's, which alone counts claps and comments. */
export function mergeLocalFeedItem(onServer: FeedItem, local: FeedItem): FeedItem {
  const { workout, fitnessActivity } = onServer;
  const author = (own: Authored, other: Authored) => ({
    ...withValue('creatorProfile', own.creatorProfile ?? other.creatorProfile),
    ...withValue('creatorProfileId', own.creatorProfileId ?? other.creatorProfileId),
  });
  const joined: FeedItem = {
    ...onServer,
    ...local,
    ...author(local, onServer),
    achievementData: local.achievementData ?? onServer.achievementData,
    userClaps: onServer.userClaps ?? local.userClaps ?? 0,
    totalClaps: onServer.totalClaps ?? local.totalClaps ?? 0,
    commentCount: onServer.commentCount ?? local.commentCount ?? 0,
  };
  if (fitnessActivity && local.fitnessActivity) {
    joined.fitnessActivity = {
      ...fitnessActivity,
      ...local.fitnessActivity,
      ...author(local.fitnessActivity, fitnessActivity),
    };
  }
  if (workout && local.workout) {
    joined.workout = {
      ...workout,
      ...local.workout,
      ...withValue('workoutType', local.workout.workoutType ?? workout.workoutType),
      ...withValue('userClaps', workout.userClaps ?? local.workout.userClaps),
      ...withValue('totalClaps', workout.totalClaps ?? local.workout.totalClaps),
    };
  }
  return joined;
}

type Authored = Pick<FeedItem, 'creatorProfileId' | 'creatorProfile'>;

const withValue = <Field extends string, Value>(field: Field, value: Value) =>
  (value === undefined || value === null ? {} : { [field]: value }) as Partial<
    Record<Field, NonNullable<Value>>
  >;
