import { useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useUploadMedia } from '#/hooks/useUploadMedia';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { PickedMedia } from '#/platform/images/pickedImage';

interface PostMedium {
  uri: string;
  isVideo: boolean;
  /** Null while it is being sent. */
  mediaAssetId: string | null;
}

/** The photos and videos of a new post, in the order in which they were picked. They are sent at once. */
export function usePostMedia() {
  const { t } = useLocalization();
  const { uploadMedia } = useUploadMedia();
  const [media, setMedia] = useState<readonly PostMedium[]>([]);
  const remove = (uri: string) => setMedia((all) => all.filter((one) => one.uri !== uri));
  const send = async (picked: PickedMedia) => {
    const { uri, mimeType, fileName } = picked.isVideo ? picked : await downscaleImageForUpload(picked);
    const file = picked.isVideo
      ? { uri, name: fileName || 'post.mp4', type: mimeType || 'video/mp4' }
      : { uri, name: fileName || 'post.jpg', type: mimeType || 'image/jpeg' };
    const asset = await uploadMedia(file, { mediaType: picked.isVideo ? 'VIDEO' : 'IMAGE' });
    const mediaAssetId = asset?.mediaAssetId;
    if (mediaAssetId) {
      setMedia((all) => all.map((one) => (one.uri === picked.uri ? { ...one, mediaAssetId } : one)));
      return;
    }
    remove(picked.uri);
    toast.error(picked.isVideo ? t('The video could not be sent') : t('The photo could not be sent'));
  };
  return {
    media,
    remove,
    add: (picked: readonly PickedMedia[]) => {
      const fresh = picked.filter(({ uri }) => !media.some((one) => one.uri === uri));
      setMedia((all) => [...all, ...fresh.map(({ uri, isVideo }) => ({ uri, isVideo, mediaAssetId: null }))]);
      for (const one of fresh) void send(one);
    },
  };
}
