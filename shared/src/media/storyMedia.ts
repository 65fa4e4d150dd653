import type { MediaAsset } from './MediaAsset.ts';

const VIDEO_FORMAT = /^(video\/.*|\.?(mp4|mov|webm))$/i;
const VIDEO_ADDRESS = /\.(mp4|mov|webm)([?#].*)?$/i;

export const isStoryVideo = ({ mediaType, fileFormat, fileUrl }: MediaAsset): boolean =>
  mediaType === 'VIDEO' || VIDEO_FORMAT.test(fileFormat ?? '') || VIDEO_ADDRESS.test(fileUrl ?? '');

/** A story is over quickly: a longer video ends early. */
export const STORY_VIDEO_MAX_SECONDS = 8;

/** What a post can show: an asset without an address is still on its way. */
export const postStoryMedia = (media: readonly MediaAsset[] | null | undefined): MediaAsset[] =>
  (media ?? []).filter(({ fileUrl }) => Boolean(fileUrl));

/** What the share-card studio writes on the media that it saves. */
export const VAVI_MEDIA_DESCRIPTION = 'Created with Zivoza Varo';
const VAVI_FILE = /^aura-[\da-f-]+\.(png|jpe?g|webp|mp4|mov)$/i;

export const isVaviMedia = ({ description, fileName }: MediaAsset): boolean =>
  description?.toLowerCase() === VAVI_MEDIA_DESCRIPTION.toLowerCase() || VAVI_FILE.test(fileName ?? '');

const STOCK_FOLDERS = ['/workoutcardgallery/', '/corvanta-placeholders/'];

/** A cover out of the app's own gallery, which says nothing of this workout. */
export function isStockWorkoutCover(asset: MediaAsset | null | undefined): boolean {
  if (!asset) return false;
  if (asset.mediaType?.toLowerCase() === 'workout_card_bg') return true;
  return [asset.filePath, asset.fileUrl].some((place) =>
    STOCK_FOLDERS.some((folder) => `/${place?.toLowerCase() ?? ''}`.includes(folder)),
  );
}
