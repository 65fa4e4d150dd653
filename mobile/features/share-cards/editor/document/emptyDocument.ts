import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';

/** A card without photos and stickers. */
export const emptyDocument = (
  look: Pick<VaviDocument, 'presetId' | 'collageLayoutId' | 'collageDesignId'>,
): VaviDocument => ({
  ...look,
  photoUris: {},
  photoStyles: {},
  photoTransforms: {},
  videoSlot: null,
  texts: {},
  widgets: new Map(),
});

/** Whether somebody has put anything of their own on it. */
export const hasOwnContent = ({ photoUris, texts, widgets }: VaviDocument): boolean =>
  Object.keys(photoUris).length > 0 || Object.keys(texts).length > 0 || widgets.size > 0;
