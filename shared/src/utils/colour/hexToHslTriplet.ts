import { expandShortHex, rgbChannels } from './rgbChannels.ts';

/** Hue, saturation and lightness as web style variables hold them: "217.22 91.22% 59.8%". */
export function hexToHslTriplet(colour: string): string {
  const channels = rgbChannels(expandShortHex(colour.trim()));
  if (!channels) return '0 0% 0%';
  const red = channels[0] / 255;
  const green = channels[1] / 255;
  const blue = channels[2] / 255;
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const range = max - min;
  const lightness = (max + min) / 2;
  if (range === 0) return `0 0% ${twoDecimals(lightness * 100)}%`;

  const saturation = range / (lightness > 0.5 ? 2 - max - min : max + min);
  let sixths = (red - green) / range + 4;
  if (max === red) sixths = (green - blue) / range + (green < blue ? 6 : 0);
  else if (max === green) sixths = (blue - red) / range + 2;
  return `${twoDecimals(sixths * 60)} ${twoDecimals(saturation * 100)}% ${twoDecimals(lightness * 100)}%`;
}

const twoDecimals = (value: number) => Number(value.toFixed(2));
