import { textWidth } from '@corvanta/shared/src/share-cards/letters/fitText';
import type { VaviFont } from '@corvanta/shared/src/share-cards/VaviPreset';

/** The font in which all of these texts fit side by side in the same size. */
export function fitTogether(texts: readonly string[], font: VaviFont, width: number): VaviFont {
  const widest = Math.max(...texts.map((text) => textWidth(text, font)), 1);
  const shrink = Math.min(1, width / widest);
  return {
    ...font,
    size: font.size * shrink,
    ...(font.letterSpacing !== undefined && { letterSpacing: font.letterSpacing * shrink }),
  };
}
