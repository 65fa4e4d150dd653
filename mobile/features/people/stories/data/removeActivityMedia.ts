import { getFitnessActivityById } from '@corvanta/shared/src/api/client/getFitnessActivityById.generated';
import { updateCreatorProfileFitnessActivity } from '@corvanta/shared/src/api/client/updateCreatorProfileFitnessActivity.generated';
import type { RecordedMedia, Recording } from '@corvanta/shared/src/activity/Recording';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { withoutMedia } from '@corvanta/shared/src/stories/storyMediaFiles';
import { keepActivity } from '#/features/activity/activity-post/changedActivities';
import type { Recordings } from '#/features/activity/recordings/createRecordings';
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
 * Takes a photo or video off an activity. Its list is read anew, since other devices change it, too. What this device has
 * recorded it sends itself, with the photos that still wait there.
 */
export async function removeActivityMedia(fitnessActivityId: string, medium: MediaAsset): Promise<void> {
  const { data: activity } = await getFitnessActivityById(fitnessActivityId);
  const mediaAssets = withoutMedia(activity.mediaAssets, medium);
  for (const removeFrom of RECORDERS) {
    if (!(await removeFrom(fitnessActivityId, mediaAssets))) continue;
    keepActivity({ ...activity, mediaAssets });
    return;
  }
  const mediaAssetIds = mediaAssets.flatMap(({ mediaAssetId }) => mediaAssetId || []);
  keepActivity((await updateCreatorProfileFitnessActivity('me', fitnessActivityId, { mediaAssetIds })).data);
}

const toRecordedMedia = ({ mediaAssetId, mediaType, fileUrl, thumbHash }: MediaAsset): RecordedMedia => ({
  mediaType: mediaType === 'VIDEO' ? 'VIDEO' : 'IMAGE',
  ...(mediaAssetId && { mediaAssetId }),
  ...(fileUrl && { uri: fileUrl }),
  ...(thumbHash && { thumbHash }),
});

/** Gives a recording of one kind the list that the server has, and what it still has to send. False when there is none. */
const remover =
  <Item extends Recording>(
    recordings: Recordings<Item>,
    send: (item: Item, options: { force: boolean }) => Promise<void>,
  ) =>
  async (fitnessActivityId: string, onServer: readonly MediaAsset[]): Promise<boolean> => {
    await recordings.whenRead();
    const recording = recordings.getSnapshot().find((item) => item.fitnessActivityId === fitnessActivityId);
    if (!recording) return false;
    const isKept = await recordings.patch(recording.id, ({ media = [] }) => ({
      media: [...onServer.map(toRecordedMedia), ...media.filter(({ mediaAssetId }) => !mediaAssetId)],
      mediaSyncState: 'pending',
    }));
    if (!isKept) throw new Error('The recording could not be changed.');
    await send(recording, { force: true });
    return true;
  };

const RECORDERS = [
  remover(danceSessions, syncRecordedDance),
  remover(studioSessions, syncRecordedStudioSession),
  remover(swimSessions, syncRecordedSwimSession),
  remover(recordedRuns, syncRecordedRun),
];
