import { expandShortHex, type Rgb, rgbChannels } from '@corvanta/shared/src/utils/colour/rgbChannels';
import { clamp } from '@corvanta/shared/src/utils/clamp';

const read = (colour: string): Rgb => rgbChannels(expandShortHex(colour).slice(0, 6)) ?? [0, 0, 0];

/** The red, green and blue of a colour, from 0 to 255. */
export function hexToRgb(colour: string) {
  const [r, g, b] = read(colour);
  return { r, g, b };
}

/** Both are hexadecimal. The mix is an rgb text. */
export const mixHex = (from: string, to: string, t: number) => `rgb(${mix(from, to, t)})`;

export const mixHexAlpha = (from: string, to: string, t: number, alpha: number) =>
  `rgba(${mix(from, to, t)}, ${alpha})`;

export const withAlpha = (colour: string, alpha: number) => mixHexAlpha(colour, colour, 0, alpha);

function mix(from: string, to: string, t: number) {
  const end = read(to);
  const share = clamp(t, 0, 1);
  return read(from)
    .map((channel, index) => Math.round(channel + ((end[index] ?? 0) - channel) * share))
    .join(', ');
}
