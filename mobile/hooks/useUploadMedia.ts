import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { useState } from 'react';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { createMediaAssetFixedMobile } from '#/lib/media/createMediaAssetFixedMobile';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { LocalFile } from '#/platform/files/localFile';
import { mediaKindOf, type UploadKind } from '#/lib/media/mediaKind';

interface UploadOptions {
  mediaType?: UploadKind | undefined;
  /** The folder on the media store. */
  directory?: string | undefined;
  description?: string | undefined;
  enforceMediaLimits?: boolean | undefined;
  /** Called with the part that has been sent, from 0 to 1. */
  onProgress?: ((share: number) => void) | undefined;
  /** Rejects with the message instead of answering null. */
  throwOnError?: boolean | undefined;
}

type UploadState =
  | { uploading: boolean; error: null; uploadedAsset: null }
  | { uploading: false; error: string; uploadedAsset: null }
  | { uploading: false; error: null; uploadedAsset: MediaAsset };

/** Sends files of the device to the media store. */
export function useUploadMedia() {
  const { t } = useLocalization();
  const [state, setState] = useState<UploadState>({ uploading: false, error: null, uploadedAsset: null });

  const uploadMedia = async (file: LocalFile, options: UploadOptions = {}): Promise<MediaAsset | null> => {
    const { mediaType, directory, throwOnError = false, ...upload } = options;
    const kind = mediaKindOf(file, mediaType);
    setState({ uploading: true, error: null, uploadedAsset: null });
    try {
      const uploadDirectory = directory ?? kind.directory;
      const answer = await createMediaAssetFixedMobile({
        ...upload,
        file,
        mediaType: kind.mediaType,
        uploadDirectory,
      });
      const asset: MediaAsset | null | undefined = answer.data.data;
      if (!asset) throw new Error(t('Upload succeeded but no data was returned.'));
      setState({ uploading: false, error: null, uploadedAsset: asset });
      return asset;
    } catch (failure) {
      const error = getErrorMessage(failure, t('An unknown error occurred during upload.'));
      setState({ uploading: false, error, uploadedAsset: null });
      if (throwOnError) throw new Error(error, { cause: failure });
      return null;
    }
  };
  return { ...state, uploadMedia };
}
