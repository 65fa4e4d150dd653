import type { ApiAnswer } from '@corvanta/shared/src/api/client';
import { createMediaAsset } from '@corvanta/shared/src/api/client/createMediaAsset.generated';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { toFormFile } from '#/platform/files/formFile';
import type { LocalFile } from '#/platform/files/localFile';

interface MediaUpload {
  file: LocalFile;
  mediaType: 'IMAGE' | 'AUDIO' | 'VIDEO' | 'GENERAL';
  /** The folder on the media store. */
  uploadDirectory: string;
  description?: string | undefined;
  timeoutMs?: number | undefined;
}

/** A photo takes a while on a slow connection. */
const USUAL_TIMEOUT_MS = 60_000;

/** Sends a file that lies on the device. Without an id in the answer it has not been kept. */
export async function createMediaAssetFixedMobile({
  file,
  timeoutMs = USUAL_TIMEOUT_MS,
  ...fields
}: MediaUpload): Promise<{ data: ApiAnswer<MediaAsset> }> {
  const body = await createMediaAsset({ ...fields, file: await toFormFile(file) }, { timeoutMs });
  return { data: body as ApiAnswer<MediaAsset> };
}
