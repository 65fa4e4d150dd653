import { rgbChannels, toHexPair } from './rgbChannels.ts';

/** Lightness from 0 to 1 as people see it, and two axes of colour. */
export type Oklab = readonly [lightness: number, a: number, b: number];
/** The same as lightness, chroma and hue in degrees. */
export type Lch = readonly [lightness: number, chroma: number, hue: number];

const toLinear = (channel: number) =>
  channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
const fromLinear = (value: number) =>
  value <= 0.0031308 ? value * 12.92 : 1.055 * value ** (1 / 2.4) - 0.055;

/** Channels from 0 to 255. */
export function rgbToOklab(red: number, green: number, blue: number): Oklab {
  const [r, g, b] = [toLinear(red / 255), toLinear(green / 255), toLinear(blue / 255)];
  const l = Math.cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
  const m = Math.cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
  const s = Math.cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
  return [
    0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s,
    1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s,
    0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s,
  ];
}

/** Black for texts that are no colour. */
export function hexToLch(colour: string): Lch {
  const [lightness, a, b] = rgbToOklab(...(rgbChannels(colour) ?? [0, 0, 0]));
  return [lightness, Math.hypot(a, b), ((Math.atan2(b, a) * 180) / Math.PI + 360) % 360];
}

function toRgb(lightness: number, chroma: number, hue: number): number[] {
  const a = chroma * Math.cos((hue * Math.PI) / 180);
  const b = chroma * Math.sin((hue * Math.PI) / 180);
  const l = (lightness + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const m = (lightness - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const s = (lightness - 0.0894841775 * a - 1.291485548 * b) ** 3;
  return [
    4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s,
    -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s,
    -0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s,
  ].map(fromLinear);
}

/** The colour as text. What no screen can show becomes greyer until one can. */
export function lch(lightness: number, chroma: number, hue: number): string {
  const fits = (part: number) => part >= -0.0005 && part <= 1.0005;
  let shown = toRgb(lightness, chroma, hue);
  for (let share = 0.95; share > 0 && !shown.every(fits); share -= 0.05) {
    shown = toRgb(lightness, chroma * share, hue);
  }
  return `#${shown.map((part) => toHexPair(part * 255)).join('')}`;
}
