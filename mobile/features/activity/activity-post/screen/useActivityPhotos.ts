import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { updateCreatorProfileFitnessActivity } from '@corvanta/shared/src/api/client/updateCreatorProfileFitnessActivity.generated';
import { useState } from 'react';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { useUploadMedia } from '#/features/training/workout-post/useUploadMedia';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getFailureMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import type { PickedImage } from '#/platform/images/pickedImage';
import { keepActivity } from '../changedActivities';

/** Adds photos to an activity and takes them away, one change at a time. */
export function useActivityPhotos({ fitnessActivityId, mediaAssets = [] }: FitnessActivity) {
  const { t } = useLocalization();
  const { showAlert, alertProps } = useAlertDialog();
  const { guard } = useSubmitGuard();
  const { uploadMedia } = useUploadMedia();
  const [pendingCount, setPendingCount] = useState(0);
  const ids = mediaAssets.flatMap(({ mediaAssetId }) => mediaAssetId ?? []);

  const save = async (mediaAssetIds: string[]) => {
    const { data } = await updateCreatorProfileFitnessActivity('me', fitnessActivityId, { mediaAssetIds });
    keepActivity(data);
  };

  const explain = (failure: unknown) =>
    showAlert({
      title: t('Could not save media'),
      description: getFailureMessage(failure) || t('Check your connection and try again.'),
    });

  const add = (images: readonly PickedImage[]) =>
    guard(async () => {
      if (images.length === 0) return;
      setPendingCount(images.length);
      try {
        const added: string[] = [];
        for (const image of images) {
          const { uri, fileName, mimeType } = await downscaleImageForUpload(image);
          const file = { uri, name: fileName ?? 'activity.jpg', type: mimeType || 'image/jpeg' };
          const asset = await uploadMedia(file, { mediaType: 'IMAGE', directory: 'fitness-activity' });
          if (asset?.mediaAssetId) added.push(asset.mediaAssetId);
          setPendingCount((count) => Math.max(0, count - 1));
        }
        if (added.length > 0) await save([...ids, ...added]);
        if (added.length < images.length) {
          showAlert({
            title: t('Upload failed'),
            description: t('Some photos could not be uploaded. Try again.'),
          });
        } else {
          haptics.success();
        }
      } catch (failure) {
        explain(failure);
      } finally {
        setPendingCount(0);
      }
    });

  const remove = (mediaAssetId: string) =>
    guard(() => save(ids.filter((id) => id !== mediaAssetId)).catch(explain));

  return { add, remove, pendingCount, alertProps };
}
