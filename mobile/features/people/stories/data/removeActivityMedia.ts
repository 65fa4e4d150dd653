import { getFitnessActivityById } from '@corvanta/shared/src/api/client/getFitnessActivityById.generated';
import { updateCreatorProfileFitnessActivity } from '@corvanta/shared/src/api/client/updateCreatorProfileFitnessActivity.generated';
import { hasPendingMedia, type RecordedMedia, type Recording } from '@corvanta/shared/src/activity/Recording';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { postMediaKey, withoutMedia } from '@corvanta/shared/src/stories/storyMediaFiles';
import { keepActivity } from '#/features/activity/activity-post/changedActivities';
import type { Recordings } from '#/features/activity/recordings/createRecordings';
import { findMediaAddress, removeMediaFile } from '#/features/activity/recordings/mediaFiles';
import { recordedRuns, syncRecordedRun } from '#/features/activity/recordings/recordedRuns';
import {
  danceSessions,
  studioSessions,
  swimSessions,
  syncRecordedDance,
  syncRecordedStudioSession,
  syncRecordedSwimSession,
} from '#/features/activity/recordings/recordedSessions';

/**
 * Takes a photo or video off an activity, also off one that still waits for its upload. The server's list is read anew,
 * since other devices change it, too. What this device has recorded it sends itself, with the photos that still wait here.
 */
export async function removeActivityMedia(activityId: string, medium: MediaAsset): Promise<void> {
  for (const removeFrom of RECORDERS) if (await removeFrom(activityId, medium)) return;
  const { data: activity } = await getFitnessActivityById(activityId);
  const mediaAssetIds = withoutMedia(activity.mediaAssets, medium).flatMap(
    ({ mediaAssetId }) => mediaAssetId || [],
  );
  keepActivity((await updateCreatorProfileFitnessActivity('me', activityId, { mediaAssetIds })).data);
}

const toRecordedMedia = ({ mediaAssetId, mediaType, fileUrl, thumbHash }: MediaAsset): RecordedMedia => ({
  mediaType: mediaType === 'VIDEO' ? 'VIDEO' : 'IMAGE',
  ...(mediaAssetId && { mediaAssetId }),
  ...(fileUrl && { uri: fileUrl }),
  ...(thumbHash && { thumbHash }),
});

/** Takes it off a recording of one kind. False when there is no such recording. */
const remover =
  <Item extends Recording>(
    recordings: Recordings<Item>,
    send: (item: Item, options: { force: boolean }) => Promise<void>,
  ) =>
  async (activityId: string, medium: MediaAsset): Promise<boolean> => {
    await recordings.whenRead();
    const recording = recordings
      .getSnapshot()
      .find(({ id, fitnessActivityId }) => id === activityId || fitnessActivityId === activityId);
    if (!recording) return false;
    const { id, fitnessActivityId } = recording;
    const activity = fitnessActivityId ? (await getFitnessActivityById(fitnessActivityId)).data : null;
    const known = new Set(activity?.mediaAssets?.map(({ mediaAssetId }) => mediaAssetId));
    const left = withoutMedia(activity?.mediaAssets, medium);
    const removed = await findRecorded(recordings.find(id)?.media, medium);
    // It has got an id since it was shown, so nothing tells any more which one it is.
    if (!medium.mediaAssetId && !removed) throw new Error('The photo has been sent meanwhile.');

    const isKept = await recordings.patch(id, (now) => {
      const isUnsent = ({ mediaAssetId }: RecordedMedia) =>
        !mediaAssetId || (hasPendingMedia(now) && !known.has(mediaAssetId));
      const unsent = (now.media ?? []).filter((one) => one !== removed && isUnsent(one));
      return { media: [...left.map(toRecordedMedia), ...unsent], mediaSyncState: 'pending' };
    });
    if (!isKept) throw new Error('The recording could not be changed.');
    if (removed) void removeMediaFile(removed);
    if (!activity) return true;
    keepActivity({ ...activity, mediaAssets: left });
    await send(recording, { force: true });
    return true;
  };

/** Photos that wait have no id yet, but an address on this device. */
async function findRecorded(media: readonly RecordedMedia[] = [], medium: MediaAsset) {
  for (const one of media) {
    const key = one.mediaAssetId || (await findMediaAddress(one));
    if (key && key === postMediaKey(medium)) return one;
  }
  return undefined;
}

const RECORDERS = [
  remover(danceSessions, syncRecordedDance),
  remover(studioSessions, syncRecordedStudioSession),
  remover(swimSessions, syncRecordedSwimSession),
  remover(recordedRuns, syncRecordedRun),
];
