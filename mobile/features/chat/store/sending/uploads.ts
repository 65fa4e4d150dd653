import type { ApiAnswer } from '@corvanta/shared/src/api/client';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { createMediaAssetFixedMobile } from '#/lib/media/createMediaAssetFixedMobile';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import type { PickedImage } from '#/platform/images/pickedImage';

const UPLOAD_DIRECTORY = 'chat';
const MEDIA_TIMEOUT_MS = 180_000;

export async function uploadChatImage(image: PickedImage): Promise<MediaAsset> {
  const { uri, mimeType, fileName } = await downscaleImageForUpload(image);
  const type = mimeType ?? 'image/jpeg';
  const name = fileName ?? `chat-photo-${Date.now()}.${type.split('/')[1] ?? 'jpg'}`;
  const { data } = await createMediaAssetFixedMobile({
    file: { uri, name, type },
    mediaType: 'IMAGE',
    uploadDirectory: UPLOAD_DIRECTORY,
  });
  return requireAsset(data, 'Photo upload did not return a media asset.');
}

type Media = 'audio' | 'video';

export async function uploadChatMedia(
  uri: string,
  kind: Media,
  {
    name: localName = uri,
    onProgress,
  }: { name?: string; onProgress?: ((share: number) => void) | undefined } = {},
): Promise<MediaAsset> {
  const { name, type } = describeChatMedia(localName, kind, Date.now());
  const { data } = await createMediaAssetFixedMobile({
    file: { uri, name, type },
    mediaType: kind === 'audio' ? 'AUDIO' : 'VIDEO',
    uploadDirectory: UPLOAD_DIRECTORY,
    timeoutMs: MEDIA_TIMEOUT_MS,
    enforceMediaLimits: kind === 'video',
    onProgress,
  });
  return requireAsset(data, 'Upload did not return a media asset.');
}

const VIDEO_TYPES: Record<string, string> = { mov: 'video/quicktime', webm: 'video/webm' };

/** Under which name and type a recording is sent. Its address tells what it is. */
export function describeChatMedia(uri: string, kind: Media, now: number) {
  const fileName = uri.split('?')[0]?.split('/').at(-1) ?? '';
  const ending = /\.([^.]+)$/.exec(fileName)?.[1]?.toLowerCase();
  const extension = ending ?? (kind === 'audio' ? 'm4a' : 'mp4');
  const audioType = extension === 'webm' ? 'audio/webm' : 'audio/mp4';
  return {
    name: `chat-${kind}-${now}.${extension}`,
    type: kind === 'audio' ? audioType : (VIDEO_TYPES[extension] ?? 'video/mp4'),
  };
}

function requireAsset({ data }: ApiAnswer<MediaAsset>, complaint: string): MediaAsset {
  if (!data.mediaAssetId) throw new Error(complaint);
  return data;
}
