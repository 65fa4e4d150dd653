import { mixHex } from './mixHex.ts';
import { expandShortHex, rgbChannels } from './rgbChannels.ts';

const BLACK = '#000000';
const WHITE = '#ffffff';
const NEAR_BLACK = '#171717';
const BODY_TEXT_MINIMUM = 4.5;

/** White ink stays on the primary button colour from this ratio on: what WCAG 2 asks of icons and large text. */
export const WHITE_INK_MINIMUM = 3;

/** The WCAG 2 contrast ratio, 1 to 21. */
export function contrastRatio(a: string, b: string): number {
  const first = luminance(a);
  const second = luminance(b);
  return (Math.max(first, second) + 0.05) / (Math.min(first, second) + 0.05);
}

/** The WCAG 2 relative luminance, from 0 to 1. Other texts than hexadecimal colours count as black. */
export function luminance(colour: string): number {
  // An alpha pair behind the six digits says nothing about the colour's own brightness.
  const channels = rgbChannels(expandShortHex(colour).slice(0, 6));
  if (!channels) return 0;
  return 0.2126 * linear(channels[0]) + 0.7152 * linear(channels[1]) + 0.0722 * linear(channels[2]);
}

function linear(channel: number): number {
  const value = channel / 255;
  return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
}

/** The preferred text colour where it reads on the background, else a near black, black or white that does. */
export function getContrastingTextColor(background: string, preferred = WHITE): string {
  if (contrastRatio(preferred, background) >= BODY_TEXT_MINIMUM) return preferred;
  if (contrastRatio(NEAR_BLACK, background) >= BODY_TEXT_MINIMUM) return NEAR_BLACK;
  return contrastRatio(BLACK, background) > contrastRatio(WHITE, background) ? BLACK : WHITE;
}

/** The colour, moved toward black or white just as far as it takes to read on every background. */
export function readableThemeColor(colour: string, backgrounds: readonly string[], minimum = 4.6): string {
  const reads = (candidate: string) =>
    backgrounds.every((background) => contrastRatio(candidate, background) >= minimum);
  if (reads(colour)) return colour;

  const brightness =
    backgrounds.reduce((sum, background) => sum + luminance(background), 0) / backgrounds.length;
  const target = brightness > 0.5 ? BLACK : WHITE;
  for (let percent = 1; percent <= 100; percent++) {
    const mixed = mixHex(colour, target, percent / 100);
    if (reads(mixed)) return mixed;
  }
  return target;
}
