import { fitText, lineHeightFor, metricsOf } from '@corvanta/shared/src/share-cards/letters/fitText';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type {
  VaviFont,
  VaviRect,
  VaviShapeLayer,
  VaviTextLayer,
} from '@corvanta/shared/src/share-cards/VaviPreset';

/** Looks are written as lists of layers. These keep the lines short. */

export const box = (x: number, y: number, width: number, height: number): VaviRect => ({
  x,
  y,
  width,
  height,
});

export const CARD = box(0, 0, 1080, 1920);

/** Display faces have one weight each. */
export const face = (
  family: string,
  size: number,
  color: string,
  rest: Partial<VaviFont> = {},
): VaviFont => ({
  family,
  size,
  weight: 400,
  color,
  ...rest,
});

export const shape = (
  id: string,
  shapeType: string,
  rect: VaviRect,
  rest: Partial<VaviShapeLayer> = {},
): VaviShapeLayer => ({ id, type: 'shape', shapeType, rect, zIndex: 10, ...rest });

export const words = (
  id: string,
  content: string | Phrase,
  font: VaviFont,
  rect: VaviRect,
  rest: Partial<VaviTextLayer> = {},
): VaviTextLayer => ({ id, type: 'text', content, font, rect, zIndex: 20, textAlign: 'left', ...rest });

export const CAPITALS = { textTransform: 'uppercase' } as const;
/** Figures side by side stand on one line, also those that had to shrink. */
export const ON_ONE_LINE = { verticalAlign: 'bottom' } as const;

interface Lines {
  width: number;
  maxLines: number;
  height?: number;
}

/** How high a text will stand, so that what follows can close up to it. */
export function heightOf(text: string, font: VaviFont, { width, maxLines, height }: Lines): number {
  const lineHeight = lineHeightFor(text, font.family, (font.lineHeight ?? font.size * 1.12) / font.size);
  const { lines, shrink } = fitText(text, font, { width, maxLines, height, lineHeight });
  return ((lines.length - 1) * lineHeight + metricsOf(font.family).capHeight) * font.size * shrink;
}
