import { hexToLch, lch } from '../../utils/colour/oklab.ts';
import { rgbChannels, toHexPair } from '../../utils/colour/rgbChannels.ts';

/** Four tones of one colour as pixels, from light to dark. */
export type Ramp = readonly [number, number, number, number];

/** A colour as a pixel; white for texts that are no colour. */
export function packHex(color: string): number {
  const [red, green, blue] = rgbChannels(color) ?? [255, 255, 255];
  return ((255 << 24) | (blue << 16) | (green << 8) | red) >>> 0;
}

/** Red, green, blue and alpha of a pixel. */
export const unpack = (pixel: number): [number, number, number, number] => [
  pixel & 255,
  (pixel >>> 8) & 255,
  (pixel >>> 16) & 255,
  pixel >>> 24,
];

export const pixelHex = (pixel: number): string => {
  const [red, green, blue] = unpack(pixel);
  return `#${toHexPair(red)}${toHexPair(green)}${toHexPair(blue)}`;
};

const ramps = new Map<string, Ramp>();

/** The tones in which a thing of this colour is shaded. Shadows get cooler and a little stronger in colour. */
export function rampOf(color: string): Ramp {
  const known = ramps.get(color);
  if (known) return known;
  const [lightness, chroma, hue] = hexToLch(color);
  // Near black there is no room below, so the light tones do the work.
  const step = 0.05 + 0.05 * lightness;
  const lift = lightness < 0.4 ? 0.09 : 0.055;
  const shade = (count: number) => {
    const cooler = Math.abs(hue - 265) < 8 ? 265 : hue + (hue < 85 || hue > 265 ? -4 : 4) * count;
    const richer = chroma * (1 + 0.06 * count) + (lightness > 0.85 ? 0.008 * count : 0);
    return packHex(lch(Math.max(0.1, lightness - step * count), richer, cooler));
  };
  const ramp: Ramp = [
    packHex(lch(Math.min(0.995, lightness + lift), chroma * 0.8, hue)),
    packHex(color),
    shade(1),
    shade(2.1),
  ];
  ramps.set(color, ramp);
  return ramp;
}
