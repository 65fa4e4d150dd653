import type { FitnessActivityUpsertRequest } from '../activity/FitnessActivity.ts';
import type { Recording } from '../activity/Recording.ts';
import type {
  RecordedDanceSession,
  RecordedSession,
  RecordedStudioSession,
  RecordedSwimSession,
} from '../activity/recordedSessions.ts';
import { toDanceRequest, toStudioRequest, toSwimRequest } from '../activity/sessionRequests.ts';
import type { CreatorProfile } from '../account/CreatorProfile.ts';
import type { Workout } from '../training/workout/Workout.ts';
import type { FeedItem } from './FeedItem.ts';

/** The person's own records as the feed shows them before the server does. */

export function workoutToFeedItem(workout: Workout, profile?: CreatorProfile | null): FeedItem {
  const creatorProfile = profile ?? workout.creatorProfile;
  return {
    ...(workout.workoutId !== undefined && { feedItemId: workout.workoutId }),
    feedItemType: 'WORKOUT',
    creatorProfileId: creatorProfile?.creatorProfileId ?? workout.creatorProfileId,
    creatorProfile,
    eventDateTime:
      workout.workoutLogEndedAt ?? workout.workoutLogStartedAt ?? workout.updatedAt ?? workout.createdAt,
    achievementData: workout.workoutAchievements ?? null,
    showInFeed: workout.showInFeed,
    workout,
    userClaps: workout.userClaps ?? 0,
    totalClaps: workout.totalClaps ?? 0,
    commentCount: workout.commentCount ?? 0,
  };
}

type Author = CreatorProfile | null | undefined;

export const recordedDanceSessionToFeedItem = (session: RecordedDanceSession, author?: Author) =>
  sessionToFeedItem(session, toDanceRequest(session), author);

export const recordedStudioSessionToFeedItem = (session: RecordedStudioSession, author?: Author) =>
  sessionToFeedItem(session, toStudioRequest(session), author);

export const recordedSwimSessionToFeedItem = (session: RecordedSwimSession, author?: Author) =>
  sessionToFeedItem(session, toSwimRequest(session), author);

/** What others will see of a session is what the server gets of it, without what it keeps for the owner. */
function sessionToFeedItem(
  session: RecordedSession,
  { privateMoments: _moments, privateRpe: _rpe, ...request }: FitnessActivityUpsertRequest,
  creatorProfile: Author,
): FeedItem {
  const creatorProfileId = creatorProfile?.creatorProfileId ?? session.creatorProfileId;
  return {
    feedItemType: 'ACTIVITY',
    creatorProfileId,
    creatorProfile,
    eventDateTime: request.endedAt,
    showInFeed: request.showInFeed,
    userClaps: 0,
    totalClaps: 0,
    commentCount: 0,
    fitnessActivity: {
      ...request,
      ...(session.fitnessActivityId !== undefined && { fitnessActivityId: session.fitnessActivityId }),
      ...(creatorProfileId !== undefined && { creatorProfileId }),
      ...(creatorProfile && { creatorProfile }),
      ...(session.media?.length && { mediaAssets: session.media.map(toMediaAsset) }),
      updatedAt: session.syncedAt ?? request.endedAt,
      createdAt: session.startedAt,
    },
  };
}

type RecordedMedia = NonNullable<Recording['media']>[number];

const toMediaAsset = ({ mediaAssetId, uri, thumbHash, mediaType }: RecordedMedia, index: number) => ({
  mediaAssetId: mediaAssetId ?? `local-media-${index}`,
  ...(uri !== undefined && { fileUrl: uri }),
  thumbHash: thumbHash ?? null,
  mediaType: mediaType ?? 'IMAGE',
});

/** When it happened, in epoch milliseconds, or 0 when nothing tells. */
export function getFeedItemEventTime({ eventDateTime, fitnessActivity, workout }: FeedItem): number {
  const instant =
    eventDateTime ??
    fitnessActivity?.endedAt ??
    fitnessActivity?.startedAt ??
    workout?.workoutLogEndedAt ??
    workout?.workoutLogStartedAt ??
    workout?.updatedAt ??
    workout?.createdAt;
  return Date.parse(instant ?? '') || 0;
}

/** The same for the server's copy of a record and for the device's. What was never uploaded has none. */
export function getFeedItemStableKey(item: FeedItem): string | null {
  const id =
    item.feedItemId ??
    item.workout?.workoutId ??
    item.fitnessActivity?.fitnessActivityId ??
    item.customPost?.customFeedPostId;
  return item.feedItemType && id ? `${item.feedItemType}:${id}` : null;
}

export type SessionSyncStatus = 'pending' | 'failed' | 'rejected' | 'synced';

/** A session has arrived when its photos have, too. */
export function getRecordedSessionSyncStatus({
  syncState = 'pending',
  media = [],
  mediaSyncState = 'pending',
}: Recording): SessionSyncStatus {
  return syncState === 'synced' && media.length > 0 ? mediaSyncState : syncState;
}
