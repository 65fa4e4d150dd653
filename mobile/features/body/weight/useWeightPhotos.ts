import { describeScanPose } from '@corvanta/shared/src/body/scanPoses';
import { useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useUploadMedia } from '#/hooks/useUploadMedia';
import { useLocalization } from '#/lib/localization/useLocalization';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import type { PickedImage } from '#/platform/images/pickedImage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface WeightPhoto {
  uri: string;
  /** Missing while it is being sent. */
  mediaAssetId?: string;
}

/** The photos of a weigh-in, each sent as soon as it is there. */
export function useWeightPhotos() {
  const { t } = useLocalization();
  const { uploadMedia } = useUploadMedia();
  const [photos, setPhotos] = useState<readonly WeightPhoto[]>([]);

  const send = async (picked: PickedImage, pose?: string) => {
    const { uri, fileName, mimeType } = await downscaleImageForUpload(picked);
    const file = { uri, name: fileName ?? 'weight.jpg', type: mimeType || 'image/jpeg' };
    const asset = await uploadMedia(file, {
      mediaType: 'IMAGE',
      directory: 'weight-log',
      ...(pose && { description: describeScanPose(pose) }),
    });
    return asset?.mediaAssetId;
  };

  const add = async (picked: readonly { photo: PickedImage; pose?: string }[]) => {
    setPhotos((shown) => [...shown, ...picked.map(({ photo }) => ({ uri: photo.uri }))]);
    for (const { photo, pose } of picked) {
      const mediaAssetId = await send(photo, pose).catch(reportUnexpected);
      setPhotos((shown) =>
        shown.flatMap((one) => (one.uri !== photo.uri ? one : mediaAssetId ? { ...one, mediaAssetId } : [])),
      );
      if (!mediaAssetId) {
        toast.error(t('A photo could not be sent'), t('You can save your weight without it, or try again.'));
      }
    }
  };
  return {
    photos,
    isUploading: photos.some(({ mediaAssetId }) => !mediaAssetId),
    add,
    remove: (uri: string) => setPhotos((shown) => shown.filter((photo) => photo.uri !== uri)),
    clear: () => setPhotos([]),
  };
}
