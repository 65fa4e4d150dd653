import { getFitnessActivityById } from '@corvanta/shared/src/api/client/getFitnessActivityById.generated';
import { updateCreatorProfileFitnessActivity } from '@corvanta/shared/src/api/client/updateCreatorProfileFitnessActivity.generated';
import { hasPendingMedia, type RecordedMedia, type Recording } from '@corvanta/shared/src/activity/Recording';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { postMediaKey, withoutMedia } from '@corvanta/shared/src/people/stories/storyMediaFiles';
import type { Recordings } from '#/features/activity/finished-recordings/createRecordings';
import {
  findMediaAddress,
  removeMediaFile,
  toRecordedMedia,
} from '#/features/activity/finished-recordings/mediaFiles';
import {
  recordedRuns,
  syncRecordedRun,
  syncRecordedRunMedia,
} from '#/features/activity/finished-recordings/recordedRuns';
import {
  danceSessions,
  studioSessions,
  swimSessions,
  syncRecordedDance,
  syncRecordedDanceMedia,
  syncRecordedStudioSession,
  syncRecordedStudioSessionMedia,
  syncRecordedSwimSession,
  syncRecordedSwimSessionMedia,
} from '#/features/activity/finished-recordings/recordedSessions';
import { keepActivity } from '#/features/activity/finished-recordings/changedActivities';

/**
 * Takes a photo or video off an activity, also off one that still waits for its upload. The server's list is read anew,
 * since other devices change it, too. What this device has recorded it sends itself, with the photos that still wait here.
 */
export async function removeActivityMedia(activityId: string, medium: MediaAsset): Promise<void> {
  for (const removeFrom of REMOVERS) if (await removeFrom(activityId, medium)) return;
  const { data: activity } = await getFitnessActivityById(activityId);
  const mediaAssetIds = withoutMedia(activity.mediaAssets, medium).flatMap(
    ({ mediaAssetId }) => mediaAssetId || [],
  );
  keepActivity((await updateCreatorProfileFitnessActivity('me', activityId, { mediaAssetIds })).data);
}

/**
 * Adds a photo or video to an activity, whose others stay. One without an id lies on this device, and goes to the server
 * with its recording: only an activity that was recorded here can take it.
 */
export async function addActivityMedia(activityId: string, medium: RecordedMedia): Promise<void> {
  for (const addTo of ADDERS) if (await addTo(activityId, medium)) return;
  const { mediaAssetId } = medium;
  if (!mediaAssetId) throw new Error('The activity was recorded on another device.');
  const { data: activity } = await getFitnessActivityById(activityId);
  const known = (activity.mediaAssets ?? []).flatMap((one) => one.mediaAssetId || []);
  const mediaAssetIds = [...new Set([...known, mediaAssetId])];
  keepActivity((await updateCreatorProfileFitnessActivity('me', activityId, { mediaAssetIds })).data);
}

/** Whether an activity waits on this device for its upload. */
export async function isWaitingActivity(activityId: string): Promise<boolean> {
  const found = await Promise.all(
    [danceSessions, studioSessions, swimSessions, recordedRuns].map((recordings) =>
      findRecording<Recording>(recordings, activityId),
    ),
  );
  return found.some((recording) => recording && !recording.fitnessActivityId);
}

interface Uploads<Item extends Recording> {
  send: (item: Item) => Promise<void>;
  sendMedia: (id: string) => Promise<void>;
}

async function findRecording<Item extends Recording>(
  recordings: Pick<Recordings<Item>, 'whenRead' | 'getSnapshot'>,
  activityId: string,
) {
  await recordings.whenRead();
  return recordings
    .getSnapshot()
    .find(({ id, fitnessActivityId }) => id === activityId || fitnessActivityId === activityId);
}

/** Takes it off a recording of one kind. False when there is no such recording. */
const remover =
  <Item extends Recording>(recordings: Recordings<Item>, { sendMedia }: Uploads<Item>) =>
  async (activityId: string, medium: MediaAsset): Promise<boolean> => {
    const recording = await findRecording(recordings, activityId);
    if (!recording) return false;
    const { id, fitnessActivityId } = recording;
    const activity = fitnessActivityId ? (await getFitnessActivityById(fitnessActivityId)).data : null;
    const listed = (activity?.mediaAssets ?? []).map(toRecordedMedia);
    const left = withoutMedia(activity?.mediaAssets, medium);
    const removed = await findRecorded(recordings.find(id)?.media, medium);
    // It has got an id since it was shown, so nothing tells any more which one it is.
    if (!medium.mediaAssetId && !removed) throw new Error('The photo has been sent meanwhile.');

    const isKept = await recordings.patch(id, (now) => {
      const unsent = waitingMedia(now, listed).filter((one) => one !== removed);
      return {
        media: [...left.map(toRecordedMedia), ...unsent],
        mediaSyncState: 'pending',
        removedMedia: [...(now.removedMedia ?? []), ...(medium.mediaAssetId ? [medium.mediaAssetId] : [])],
      };
    });
    if (!isKept) throw new Error('The recording could not be changed.');
    if (removed) void removeMediaFile(removed);
    if (!activity) return true;
    keepActivity({ ...activity, mediaAssets: left });
    await sendMedia(id);
    return true;
  };

/** Adds it to a recording of one kind. False when there is no such recording. */
const adder =
  <Item extends Recording>(recordings: Recordings<Item>, { send, sendMedia }: Uploads<Item>) =>
  async (activityId: string, medium: RecordedMedia): Promise<boolean> => {
    const recording = await findRecording(recordings, activityId);
    if (!recording) return false;
    const { id, fitnessActivityId } = recording;
    const activity = fitnessActivityId ? (await getFitnessActivityById(fitnessActivityId)).data : null;
    const listed = (activity?.mediaAssets ?? []).map(toRecordedMedia);
    const isKept = await recordings.patch(id, (now) => {
      const others = [...listed, ...waitingMedia(now, listed)];
      const isThere = others.some(({ mediaAssetId }) => mediaAssetId && mediaAssetId === medium.mediaAssetId);
      return { media: isThere ? others : [...others, medium], mediaSyncState: 'pending' };
    });
    if (!isKept) throw new Error('The recording could not be changed.');
    // What the server has may have a new title since, so only the media go there.
    await (fitnessActivityId ? sendMedia(id) : send(recording));
    return true;
  };

/** What a recording has that the server doesn't show yet. */
const waitingMedia = (recording: Recording, listed: readonly RecordedMedia[]): RecordedMedia[] => {
  const known = new Set(listed.map(({ mediaAssetId }) => mediaAssetId));
  return (recording.media ?? []).filter(
    ({ mediaAssetId }) => !mediaAssetId || (hasPendingMedia(recording) && !known.has(mediaAssetId)),
  );
};

/** Photos that wait have no id yet, but an address on this device. */
async function findRecorded(media: readonly RecordedMedia[] = [], medium: MediaAsset) {
  for (const one of media) {
    const key = one.mediaAssetId || (await findMediaAddress(one));
    if (key && key === postMediaKey(medium)) return one;
  }
  return undefined;
}

const DANCE = { send: syncRecordedDance, sendMedia: syncRecordedDanceMedia };
const STUDIO = { send: syncRecordedStudioSession, sendMedia: syncRecordedStudioSessionMedia };
const SWIM = { send: syncRecordedSwimSession, sendMedia: syncRecordedSwimSessionMedia };
const RUN = { send: syncRecordedRun, sendMedia: syncRecordedRunMedia };

const REMOVERS = [
  remover(danceSessions, DANCE),
  remover(studioSessions, STUDIO),
  remover(swimSessions, SWIM),
  remover(recordedRuns, RUN),
];

const ADDERS = [
  adder(danceSessions, DANCE),
  adder(studioSessions, STUDIO),
  adder(swimSessions, SWIM),
  adder(recordedRuns, RUN),
];
