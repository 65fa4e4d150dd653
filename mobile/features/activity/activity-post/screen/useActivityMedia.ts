import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { updateCreatorProfileFitnessActivity } from '@corvanta/shared/src/api/client/updateCreatorProfileFitnessActivity.generated';
import { useState } from 'react';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { useUploadMedia } from '#/hooks/useUploadMedia';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import type { PickedMedia } from '#/platform/images/pickedImage';
import { keepActivity } from '../changedActivities';

/** A film takes its time on a slow connection. */
const VIDEO_TIMEOUT_MS = 600_000;

/** What is still to be sent, and how much of the first has gone out. */
interface Sending {
  count: number;
  share: number | undefined;
}

const NOTHING: Sending = { count: 0, share: undefined };

/** Adds photos and videos to an activity and takes them away, one change at a time. */
export function useActivityMedia({ fitnessActivityId, mediaAssets = [] }: FitnessActivity) {
  const { t } = useLocalization();
  const { showAlert, alertProps } = useAlertDialog();
  const { guard } = useSubmitGuard();
  const { uploadMedia } = useUploadMedia();
  const [sending, setSending] = useState(NOTHING);
  const ids = mediaAssets.flatMap(({ mediaAssetId }) => mediaAssetId ?? []);

  const save = async (mediaAssetIds: string[]) => {
    const { data } = await updateCreatorProfileFitnessActivity('me', fitnessActivityId, { mediaAssetIds });
    keepActivity(data);
  };

  const explain = (failure: unknown) =>
    showAlert({
      title: t('Could not save media'),
      description: getErrorMessage(failure, t('Check your connection and try again.')),
    });

  const onProgress = (share: number) => setSending(({ count }) => ({ count, share }));

  const uploadPhoto = async (photo: PickedMedia) => {
    const { uri, fileName, mimeType } = await downscaleImageForUpload(photo);
    const file = { uri, name: fileName ?? 'activity.jpg', type: mimeType || 'image/jpeg' };
    return uploadMedia(file, { mediaType: 'IMAGE', directory: 'fitness-activity', onProgress });
  };

  const uploadVideo = ({ uri, fileName, mimeType }: PickedMedia) =>
    uploadMedia(
      { uri, name: fileName ?? 'activity.mp4', type: mimeType || 'video/mp4' },
      {
        mediaType: 'VIDEO',
        directory: 'fitness-activity',
        timeoutMs: VIDEO_TIMEOUT_MS,
        enforceMediaLimits: true,
        onProgress,
      },
    );

  const add = (picked: readonly PickedMedia[]) =>
    guard(async () => {
      if (picked.length === 0) return;
      const photos = picked.filter(({ isVideo }) => !isVideo);
      const videos = picked.filter(({ isVideo }) => isVideo);
      setSending({ count: picked.length, share: undefined });
      try {
        const added: string[] = [];
        let missing: 'nothing' | 'photos' | 'videos' = 'nothing';
        for (const medium of [...photos, ...videos]) {
          const asset = await (medium.isVideo ? uploadVideo(medium) : uploadPhoto(medium));
          if (asset?.mediaAssetId) added.push(asset.mediaAssetId);
          else missing = medium.isVideo ? 'videos' : 'photos';
          setSending(({ count }) => ({ count: Math.max(0, count - 1), share: undefined }));
        }
        if (added.length > 0) await save([...ids, ...added]);
        if (missing === 'nothing') haptics.success();
        else {
          showAlert({
            title: t('Upload failed'),
            description:
              missing === 'photos'
                ? t('Some photos could not be uploaded. Try again.')
                : t('Some videos could not be uploaded. They may be too long, or the connection broke off.'),
          });
        }
      } catch (failure) {
        explain(failure);
      } finally {
        setSending(NOTHING);
      }
    });

  const remove = (mediaAssetId: string) =>
    guard(() => save(ids.filter((id) => id !== mediaAssetId)).catch(explain));

  return { add, remove, sending, alertProps };
}
