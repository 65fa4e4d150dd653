import { expandShortHex, rgbChannels } from '@corvanta/shared/src/utils/colour/rgbChannels';
import { hexToHslTriplet } from '@corvanta/shared/src/utils/colour/hexToHslTriplet';
import { clamp } from '@corvanta/shared/src/utils/clamp';

const FALLBACK = '#6CBEFF';

/** Red, green and blue from 0 to 255 of a hue in degrees and shares of saturation and lightness. */
export function hslToRgb(
  hue: number,
  saturation: number,
  lightness: number,
): readonly [number, number, number] {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  const channel = (offset: number) => {
    const k = (offset + hue / 30 + 1200) % 12;
    return Math.round(255 * (lightness - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1))));
  };
  return [channel(0), channel(8), channel(4)];
}

/** The lights of an aurora around one colour. */
export function auroraColours(accentText: string) {
  const digits = expandShortHex(accentText.trim());
  const accent = rgbChannels(digits) ? digits : FALLBACK;
  const [ownHue = 0, ownSaturation = 0] = hexToHslTriplet(accent).split(' ').map(Number.parseFloat);
  const hue = ownSaturation === 0 ? 210 : ownHue;
  const saturation = Math.min(1, Math.max(ownSaturation / 100, 0.5));
  const core = hslToRgb(hue, saturation, 0.7);
  const brightness = (0.2126 * core[0] + 0.7152 * core[1] + 0.0722 * core[2]) / 255;
  // A yellow glows much more than a blue.
  const k = clamp((brightness - 0.66) / 0.16, 0, 1);
  return {
    glowCore: `rgb(${core.join()})`,
    glowPeak: 0.9 - 0.26 * k,
    glowCalm: 0.8 * (0.3 - 0.08 * k),
    iconTint: `rgb(${hslToRgb(hue, Math.min(saturation, 0.72), 0.82).join()})`,
    tone: (shift: number, lightness: number, alpha: number) =>
      `rgba(${hslToRgb((hue + shift + 360) % 360, saturation, lightness).join()},${alpha})`,
  };
}
