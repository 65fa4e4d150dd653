import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { useState } from 'react';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { useUploadMedia } from '#/hooks/useUploadMedia';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import { downscaleVideoForUpload } from '#/lib/media/downscaleVideoForUpload';
import type { PickedMedia } from '#/platform/images/pickedImage';
import { keepPicked, toRecordedMedia } from '#/features/activity/finished-recordings/mediaFiles';
import { addActivityMedia, isWaitingActivity, removeActivityMedia } from '../activityMedia';

/** What is still to be sent, and how much of the first has gone out. */
interface Sending {
  count: number;
  share: number | undefined;
}

const NOTHING: Sending = { count: 0, share: undefined };

/** Adds photos and videos to an activity and takes them away, one change at a time. */
export function useActivityMedia(activityId: string) {
  const { t } = useLocalization();
  const { showAlert, alertProps } = useAlertDialog();
  const { guard } = useSubmitGuard();
  const { uploadMedia } = useUploadMedia();
  const [sending, setSending] = useState(NOTHING);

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

  const uploadVideo = async (video: PickedMedia) => {
    const { uri, fileName, mimeType } = await downscaleVideoForUpload(video);
    return uploadMedia(
      { uri, name: fileName ?? 'activity.mp4', type: mimeType || 'video/mp4' },
      {
        mediaType: 'VIDEO',
        directory: 'fitness-activity',
        enforceMediaLimits: true,
        onProgress,
      },
    );
  };

  const upload = async (medium: PickedMedia) => {
    const asset = await (medium.isVideo ? uploadVideo(medium) : uploadPhoto(medium));
    return asset?.mediaAssetId ? toRecordedMedia(asset) : null;
  };

  const add = (picked: readonly PickedMedia[]) =>
    guard(async () => {
      if (picked.length === 0) return;
      const photos = picked.filter(({ isVideo }) => !isVideo);
      const videos = picked.filter(({ isVideo }) => isVideo);
      setSending({ count: picked.length, share: undefined });
      try {
        // What waits for its own upload takes them along.
        const bring = (await isWaitingActivity(activityId)) ? keepPicked : upload;
        let missing: 'nothing' | 'photos' | 'videos' = 'nothing';
        for (const medium of [...photos, ...videos]) {
          const added = await bring(medium);
          if (added) await addActivityMedia(activityId, added);
          else missing = medium.isVideo ? 'videos' : 'photos';
          setSending(({ count }) => ({ count: Math.max(0, count - 1), share: undefined }));
        }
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

  const remove = (medium: MediaAsset) => guard(() => removeActivityMedia(activityId, medium).catch(explain));

  return { add, remove, sending, alertProps };
}
