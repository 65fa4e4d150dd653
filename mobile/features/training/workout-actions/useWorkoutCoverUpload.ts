import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { toast } from '#/components/toast/toast';
import {
  persistWorkoutEditLocally,
  toCoverEdit,
} from '#/features/training/workout-post/persistWorkoutEditLocally';
import { useUploadMedia } from '#/hooks/useUploadMedia';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages } from '#/platform/images/images';
import type { PickedImage } from '#/platform/images/pickedImage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Gives a workout a photo of the person's own as its cover. Without one chosen, everything stays. */
export function useWorkoutCoverUpload() {
  const { t } = useLocalization();
  const { uploading, uploadMedia } = useUploadMedia();
  const fail = () => toast.error(t('The cover could not be changed'), t('Please try again.'));
  const choose = async (): Promise<PickedImage | undefined> => {
    const [picked] = await pickImages({ aspect: [16, 9] }).catch((failure: unknown) => {
      reportUnexpected(failure);
      fail();
      return [];
    });
    return picked;
  };
  const send = async ({ uri, fileName, mimeType }: PickedImage): Promise<MediaAsset | null> => {
    const asset = await uploadMedia(
      { uri, name: fileName || 'workout-cover.jpg', type: mimeType || 'image/jpeg' },
      { mediaType: 'IMAGE', directory: 'workout-backgrounds' },
    );
    if (!asset?.mediaAssetId) fail();
    return asset?.mediaAssetId ? asset : null;
  };
  /** Only sends the photo. Nothing comes back when none was chosen, or when it could not be sent. */
  const pick = async () => {
    const picked = await choose();
    return picked ? send(picked) : null;
  };
  const change = async ({ workoutId = '' }: Workout) => {
    const picked = await choose();
    if (!picked) return;
    toast.info(t('Your cover is being sent'));
    const cover = await send(picked);
    if (cover) await persistWorkoutEditLocally(workoutId, toCoverEdit(cover)).catch(fail);
  };
  return { pick, change, uploading };
}
