import type { FitnessActivity, FitnessActivityUpsertRequest } from './FitnessActivity.ts';
import { hasPendingMedia, type RecordedMedia, type Recording } from './Recording.ts';

/** A finished recording of this device, and what the server gets of it. */
export interface RecordedActivity {
  recording: Recording & { recordsTouched?: string[] | null };
  request: FitnessActivityUpsertRequest;
}

/** An activity as lists have it, which the server, this device or both know. */
export interface PastActivity {
  /** It stays the same when the activity reaches the server. */
  key: string;
  activity: FitnessActivity;
  /** What the server has told of it. Nothing can be changed, shown or exported before. */
  post: FitnessActivity | null;
  /** Why only this device has it. */
  unsent: 'waiting' | 'refused' | null;
  isRecordedHere: boolean;
  /** Its photos and videos as this device has them, while the server lacks some. */
  waitingMedia: readonly RecordedMedia[] | null;
}

export const waitingMediaOf = (recording: Recording, post: FitnessActivity | null) =>
  post && !hasPendingMedia(recording) ? null : (recording.media ?? null);

/** Until the server says otherwise, nobody else sees a recording. */
export const recordedAsActivity = ({ recording, request }: RecordedActivity): FitnessActivity => ({
  ...request,
  fitnessActivityId: recording.fitnessActivityId ?? recording.id,
  creatorProfileId: recording.creatorProfileId ?? '',
  recordsTouched: recording.recordsTouched ?? null,
  showInFeed: false,
});

/**
 * Everything that was recorded, the latest first and nothing twice. When the answer to an upload was lost, only the
 * external id tells that the server has the recording. While the server has more to tell, older recordings wait for it:
 * what lies between them isn't known yet.
 */
export function mergeActivities(
  recorded: readonly RecordedActivity[],
  activities: readonly FitnessActivity[],
  hasMore = false,
): PastActivity[] {
  const byId = new Map(activities.map((activity) => [activity.fitnessActivityId, activity]));
  const byExternalId = new Map(activities.map((activity) => [activity.externalId, activity]));
  const matched = new Set<FitnessActivity>();
  const own = recorded.map((one): PastActivity => {
    const { recording, request } = one;
    const post = byId.get(recording.fitnessActivityId ?? '') ?? byExternalId.get(request.externalId) ?? null;
    if (post) matched.add(post);
    const activity = post ?? recordedAsActivity(one);
    const unsent = post ? null : whyUnsent(recording);
    const waitingMedia = waitingMediaOf(recording, post);
    return { key: recording.id, activity, post, unsent, isRecordedHere: true, waitingMedia };
  });
  const others = [...byId.values()]
    .filter((activity) => !matched.has(activity))
    .map((activity): PastActivity => ({
      key: activity.fitnessActivityId,
      activity,
      post: activity,
      unsent: null,
      isRecordedHere: false,
      waitingMedia: null,
    }));
  const end = hasMore ? Math.min(...activities.map(startOf)) : -Infinity;
  return [...own, ...others]
    .filter(({ activity }) => startOf(activity) >= end)
    .toSorted((a, b) => startOf(b.activity) - startOf(a.activity));
}

const startOf = ({ startedAt }: FitnessActivity) => Date.parse(startedAt);

export function whyUnsent({ fitnessActivityId, syncState }: Recording): PastActivity['unsent'] {
  if (fitnessActivityId) return null;
  return syncState === 'rejected' ? 'refused' : 'waiting';
}
