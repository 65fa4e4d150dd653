import { useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useUploadMedia } from '#/hooks/useUploadMedia';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import { downscaleVideoForUpload } from '#/lib/media/downscaleVideoForUpload';
import { useLocalization } from '#/lib/localization/useLocalization';
import { createTurns } from '#/lib/turns/createTurns';
import type { PickedMedia } from '#/platform/images/pickedImage';

export interface PostMedium {
  /** On this device. */
  uri: string;
  isVideo: boolean;
  /** Null while it is being sent. */
  mediaAssetId: string | null;
  /** At the server: the file here may be gone when the app starts anew. */
  fileUrl?: string | null | undefined;
}

type Change = (edit: (all: readonly PostMedium[]) => readonly PostMedium[]) => void;

/** A phone with little memory can open only one large photo at a time. */
const inTurn = createTurns();

/** The photos and videos of a new post, in the order in which they were picked. They are sent at once. */
export function usePostMedia(kept: readonly PostMedium[], change: Change) {
  const { t } = useLocalization();
  const { uploadMedia } = useUploadMedia();
  const [fresh, setFresh] = useState<readonly string[]>([]);
  const media = kept.flatMap((one) =>
    fresh.includes(one.uri) ? one : one.mediaAssetId ? { ...one, uri: one.fileUrl ?? one.uri } : [],
  );
  const remove = (uri: string) =>
    change((all) => all.filter((one) => one.uri !== uri && one.fileUrl !== uri));
  const send = async (picked: PickedMedia) => {
    const small = picked.isVideo ? downscaleVideoForUpload : downscaleImageForUpload;
    const { uri, mimeType, fileName } = await inTurn(async () => small(picked));
    const file = picked.isVideo
      ? { uri, name: fileName || 'post.mp4', type: mimeType || 'video/mp4' }
      : { uri, name: fileName || 'post.jpg', type: mimeType || 'image/jpeg' };
    const asset = await uploadMedia(file, { mediaType: picked.isVideo ? 'VIDEO' : 'IMAGE' });
    if (asset?.mediaAssetId) {
      const sent = { mediaAssetId: asset.mediaAssetId, fileUrl: asset.fileUrl };
      change((all) => all.map((one) => (one.uri === picked.uri ? { ...one, ...sent } : one)));
      return;
    }
    remove(picked.uri);
    toast.error(picked.isVideo ? t('The video could not be sent') : t('The photo could not be sent'));
  };
  return {
    media,
    remove,
    add: (picked: readonly PickedMedia[]) => {
      const added = picked.filter(({ uri }) => !media.some((one) => one.uri === uri));
      setFresh((all) => [...all, ...added.map(({ uri }) => uri)]);
      change((all) => [...all, ...added.map(({ uri, isVideo }) => ({ uri, isVideo, mediaAssetId: null }))]);
      for (const one of added) void send(one);
    },
  };
}
