import { type Rgb, expandShortHex, rgbChannels } from '@corvanta/shared/src/utils/colour/rgbChannels';

/** Reads the red, green and blue of the colour formats that the app uses. Ignores the opacity. */
export function parseColorToRgb(colour: string | null | undefined): Rgb | null {
  const text = colour?.trim().toLowerCase() ?? '';
  if (text === 'white') return [255, 255, 255];
  if (text === 'black') return [0, 0, 0];
  const [, red, green, blue] = /^rgba?\(\s*(\d{1,3})\s*,\s*(\d{1,3})\s*,\s*(\d{1,3})\s*[,)]/.exec(text) ?? [];
  if (red && green && blue) return [Number(red), Number(green), Number(blue)];
  const withoutAlpha = /^#([0-9a-f]{4}|[0-9a-f]{8})$/.test(text)
    ? text.slice(0, text.length === 5 ? 4 : 7)
    : text;
  return rgbChannels(expandShortHex(withoutAlpha));
}
