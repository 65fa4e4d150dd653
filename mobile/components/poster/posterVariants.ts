import type { ImageFrame } from '@corvanta/shared/src/media/MediaAsset';

/** The shapes of a poster card: a portrait, a smaller one, a wide banner, and a row of a list. */
export const POSTER_VARIANTS = ['default', 'compact', 'hero', 'list'] as const;

export type PosterVariant = (typeof POSTER_VARIANTS)[number];

/** What a poster's texts stand on: its picture, darkened towards the edge, or a pane of glass. */
export const POSTER_BLUR_TYPES = ['fade', 'glass'] as const;

export type PosterBlurType = (typeof POSTER_BLUR_TYPES)[number];

/** Width by height. A row of a list is as tall as its content. */
export const POSTER_RATIOS: Record<Exclude<PosterVariant, 'list'>, number> = {
  default: 4 / 5,
  compact: 3 / 4,
  hero: 16 / 9,
};

export const POSTER_FRAMES: Record<PosterVariant, ImageFrame> = {
  default: 'posterTall',
  compact: 'posterCompact',
  hero: 'hero',
  list: 'listCard',
};
