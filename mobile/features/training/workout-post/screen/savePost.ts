import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import type { PickedImage } from '#/platform/images/pickedImage';
import type { WorkoutEdit } from '../persistWorkoutEditLocally';

export interface PostPhoto {
  image: PickedImage;
  /** Kept from an earlier try, so that no photo is sent twice. */
  asset?: MediaAsset | undefined;
}

interface PostSteps {
  save: (edit: WorkoutEdit) => Promise<void>;
  /** Null for a photo that could not be sent. */
  upload: (image: PickedImage) => Promise<MediaAsset | null>;
}

/**
 * Saves what was typed first, since photos may take long or fail. Resolves to the photos that are still missing; rejects
 * when the device can't keep the post.
 */
export async function savePost(
  edit: WorkoutEdit,
  photos: readonly PostPhoto[],
  { save, upload }: PostSteps,
): Promise<PostPhoto[]> {
  await save(edit);
  const sent: PostPhoto[] = [];
  for (const photo of photos) {
    sent.push({ ...photo, asset: photo.asset ?? (await upload(photo.image).catch(() => null)) ?? undefined });
  }
  const addedMedia = sent.flatMap(({ asset }) =>
    asset?.mediaAssetId
      ? [
          {
            mediaAssetId: asset.mediaAssetId,
            ...(asset.fileUrl && { fileUrl: asset.fileUrl }),
            thumbHash: asset.thumbHash ?? null,
          },
        ]
      : [],
  );
  if (addedMedia.length > 0) await save({ addedMedia });
  return sent.filter(({ asset }) => !asset?.mediaAssetId);
}
