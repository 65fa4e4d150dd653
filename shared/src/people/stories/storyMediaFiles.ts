import type { MediaAsset } from '../../media/MediaAsset.ts';

/** What tells a photo or video from the others. Empty when it has neither id nor address. */
export const postMediaKey = ({ mediaAssetId, fileUrl }: MediaAsset): string => mediaAssetId || fileUrl || '';

/** The list without one of its photos or videos. */
export function withoutMedia<Media extends MediaAsset>(
  media: readonly Media[] | null | undefined,
  removed: MediaAsset,
): Media[] {
  const key = postMediaKey(removed);
  return (media ?? []).filter((one) => !key || postMediaKey(one) !== key);
}

const EXTENSIONS: Readonly<Record<string, string>> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'image/heic': 'heic',
  'image/heif': 'heif',
  'video/mp4': 'mp4',
  'video/quicktime': 'mov',
  'video/webm': 'webm',
};
const KNOWN_ENDING = /\.(jpe?g|png|webp|gif|heic|heif|mp4|mov|webm)(?=[?#]|$)/i;
const KNOWN_EXTENSION = /^(jpe?g|png|webp|gif|heic|heif|mp4|mov|webm)$/;
const LONGEST_STEM = 64;

/** The name under which a story's file is kept: "corvanta-story-a1b2c3.jpg". */
export function storyDownloadName({
  mediaAssetId,
  fileName,
  fileUrl,
  fileFormat,
  mediaType,
}: MediaAsset): string {
  const format = fileFormat?.toLowerCase().replace(/^\./, '') ?? '';
  const extension =
    KNOWN_ENDING.exec(fileName ?? '')?.[1] ??
    KNOWN_ENDING.exec(fileUrl ?? '')?.[1] ??
    EXTENSIONS[format] ??
    (KNOWN_EXTENSION.test(format) ? format : mediaType === 'VIDEO' ? 'mp4' : 'jpg');
  const stem = (mediaAssetId || 'media').replace(/[^\dA-Za-z-]/g, '').slice(0, LONGEST_STEM);
  return `corvanta-story-${stem}.${extension.toLowerCase()}`;
}
