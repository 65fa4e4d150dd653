import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { toast } from '#/components/toast/toast';
import {
  persistWorkoutEditLocally,
  toCoverEdit,
} from '#/features/training/workout-post/persistWorkoutEditLocally';
import { useUploadMedia } from '#/features/training/workout-post/useUploadMedia';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages } from '#/platform/images/images';

/** Gives a workout a photo of the person's own as its cover. Without one chosen, everything stays. */
export function useWorkoutCoverUpload() {
  const { t } = useLocalization();
  const { uploading, uploadMedia } = useUploadMedia();
  const fail = () => toast.error(t('The cover could not be changed'), t('Please try again.'));
  /** Only sends the photo. Nothing comes back when none was chosen, or when it could not be sent. */
  const pick = async (): Promise<MediaAsset | null> => {
    const [picked = null] = await pickImages({ aspect: [16, 9] }).catch(() => {
      fail();
      return [];
    });
    if (!picked) return null;
    const asset = await uploadMedia(
      {
        uri: picked.uri,
        name: picked.fileName || 'workout-cover.jpg',
        type: picked.mimeType || 'image/jpeg',
      },
      { mediaType: 'IMAGE', directory: 'workout-backgrounds' },
    );
    if (!asset?.mediaAssetId) fail();
    return asset?.mediaAssetId ? asset : null;
  };
  const change = async ({ workoutId = '' }: Workout) => {
    const cover = await pick();
    if (cover) await persistWorkoutEditLocally(workoutId, toCoverEdit(cover)).catch(fail);
  };
  return { pick, change, uploading };
}
