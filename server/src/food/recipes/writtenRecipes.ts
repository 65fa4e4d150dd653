import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { nameBasedUuid } from '@corvanta/shared/src/utils/nameBasedUuid';

/** Ids stay the same on every server, and so do links to them. */
const NAMESPACE = '3e9a7c14d05b4f7e9c2a6b8d1f0e5a73';
const idOf = (...names: string[]) => nameBasedUuid(NAMESPACE, names.join('/'));

/** The id of a recipe by hand. */
export const toRecipeId = (slug: string) => idOf('recipe', slug);

export const toRecipePicture = (slug: string): MediaAsset => ({
  mediaAssetId: idOf('picture', slug),
  mediaType: 'IMAGE',
  fileFormat: 'image/webp',
  fileUrl: `${CONTENT_HOST}recipes/${slug}.webp`,
  width: 640,
  height: 640,
});
