import { describeScanPose } from '@corvanta/shared/src/body/scanPoses';
import { useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useUploadMedia } from '#/hooks/useUploadMedia';
import { useLocalization } from '#/lib/localization/useLocalization';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import type { PickedImage } from '#/platform/images/pickedImage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface PosedPhoto {
  photo: PickedImage;
  pose?: string;
}

interface WeightPhoto extends PosedPhoto {
  /** Missing until it is sent. */
  mediaAssetId?: string;
  hasFailed?: boolean;
}

/** The photos of a weigh-in, each sent as soon as it is there. What can't be sent waits for another try. */
export function useWeightPhotos() {
  const { t } = useLocalization();
  const { uploadMedia } = useUploadMedia();
  const [photos, setPhotos] = useState<readonly WeightPhoto[]>([]);

  const send = async ({ photo, pose }: PosedPhoto) => {
    const { uri, fileName, mimeType } = await downscaleImageForUpload(photo);
    const file = { uri, name: fileName ?? 'weight.jpg', type: mimeType || 'image/jpeg' };
    const asset = await uploadMedia(file, {
      mediaType: 'IMAGE',
      directory: 'weight-log',
      ...(pose && { description: describeScanPose(pose) }),
    });
    return asset?.mediaAssetId;
  };
  const sendAll = async (waiting: readonly PosedPhoto[]) => {
    let hasFailed = false;
    for (const { photo, pose } of waiting) {
      const mediaAssetId = await send({ photo, ...(pose && { pose }) }).catch(reportUnexpected);
      hasFailed ||= !mediaAssetId;
      const news = mediaAssetId ? { mediaAssetId } : { hasFailed: true };
      setPhotos((shown) => shown.map((one) => (one.photo.uri === photo.uri ? { ...one, ...news } : one)));
    }
    if (hasFailed) {
      toast.error(t('A photo could not be sent'), t('You can save your weight without it, or try again.'));
    }
  };
  const failed = photos.filter((photo) => photo.hasFailed);
  return {
    photos,
    isUploading: photos.some(({ mediaAssetId, hasFailed }) => !mediaAssetId && !hasFailed),
    hasFailed: failed.length > 0,
    add: (picked: readonly PosedPhoto[]) => {
      setPhotos((shown) => [...shown, ...picked]);
      return sendAll(picked);
    },
    retry: () => {
      setPhotos((shown) => shown.map((photo) => ({ ...photo, hasFailed: false })));
      return sendAll(failed);
    },
    remove: (uri: string) => setPhotos((shown) => shown.filter(({ photo }) => photo.uri !== uri)),
  };
}
