import type { VaviPhotoStyle } from './VaviDocument.ts';

/** A photo as it was taken. */
export const DEFAULT_PHOTO_STYLE: VaviPhotoStyle = { blur: 0, motionBlurX: 0, motionBlurY: 0 };
