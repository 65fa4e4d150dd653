import type { FitnessActivity, FitnessActivityUpsertRequest } from './FitnessActivity.ts';
import type { Recording } from './Recording.ts';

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
  /** Null while only this device has it. Nothing can be changed, shown or exported before. */
  post: FitnessActivity | null;
  isRecordedHere: boolean;
}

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
 * external id tells that the server has the recording.
 */
export function mergeActivities(
  recorded: readonly RecordedActivity[],
  activities: readonly FitnessActivity[],
): PastActivity[] {
  const byId = new Map(activities.map((activity) => [activity.fitnessActivityId, activity]));
  const byExternalId = new Map(activities.map((activity) => [activity.externalId, activity]));
  const matched = new Set<FitnessActivity>();
  const own = recorded.map((one): PastActivity => {
    const { recording, request } = one;
    const post = byId.get(recording.fitnessActivityId ?? '') ?? byExternalId.get(request.externalId) ?? null;
    if (post) matched.add(post);
    return { key: recording.id, activity: post ?? recordedAsActivity(one), post, isRecordedHere: true };
  });
  const others = [...byId.values()]
    .filter((activity) => !matched.has(activity))
    .map((activity): PastActivity => ({
      key: activity.fitnessActivityId,
      activity,
      post: activity,
      isRecordedHere: false,
    }));
  return [...own, ...others].toSorted(
    (a, b) => Date.parse(b.activity.startedAt) - Date.parse(a.activity.startedAt),
  );
}
