import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { VAVI_MEDIA_DESCRIPTION } from '@corvanta/shared/src/media/storyMedia';
import { addActivityMedia, isWaitingActivity } from '#/features/activity/activity-post/activityMedia';
import { keepMadeFile } from '#/features/activity/finished-recordings/mediaFiles';
import { persistWorkoutEditLocally } from '#/features/training/workout-post/persistWorkoutEditLocally';
import { createMediaAssetFixedMobile } from '#/lib/media/createMediaAssetFixedMobile';
import type { CardSubject } from '../subject/CardSubject';
import type { CardFile } from '../../files/cardFiles';

/** What the server has of a card already. When only the adding fails, the next try doesn't send the card again. */
const uploads = new WeakMap<CardFile, MediaAsset>();

async function upload(file: CardFile, uploadDirectory: string, signal?: AbortSignal): Promise<MediaAsset> {
  const known = uploads.get(file);
  if (known) return known;
  const { data } = await createMediaAssetFixedMobile({
    file,
    mediaType: file.isVideo ? 'VIDEO' : 'IMAGE',
    uploadDirectory,
    description: VAVI_MEDIA_DESCRIPTION,
    signal,
    enforceMediaLimits: true,
  });
  if (!data.data?.mediaAssetId) throw new Error('The server kept no file.');
  uploads.set(file, data.data);
  return data.data;
}

/** Shows a finished card with the workout or activity that it is about. Nothing else of that changes. `signal` stops its upload. */
export async function addCard(file: CardFile, subject: CardSubject, signal?: AbortSignal): Promise<void> {
  if (subject.kind === 'workout') {
    const asset = await upload(file, 'workout-logs', signal);
    await persistWorkoutEditLocally(subject.workout.workoutId ?? '', { addedMedia: [asset] });
    return;
  }
  const { fitnessActivityId } = subject.activity;
  const mediaType = file.isVideo ? 'VIDEO' : 'IMAGE';
  if (await isWaitingActivity(fitnessActivityId)) {
    await addActivityMedia(fitnessActivityId, await keepMadeFile(file, mediaType));
    return;
  }
  const { mediaAssetId = '', fileUrl } = await upload(file, 'fitness-activity', signal);
  await addActivityMedia(fitnessActivityId, { mediaType, mediaAssetId, ...(fileUrl && { uri: fileUrl }) });
}
