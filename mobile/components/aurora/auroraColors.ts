import { luminance } from '@corvanta/shared/src/utils/colour/contrast';
import { mixHex as mixSixDigits } from '@corvanta/shared/src/utils/colour/mixHex';
import { expandShortHex, rgbChannels } from '@corvanta/shared/src/utils/colour/rgbChannels';
import { getThemeColors } from '../theme/getThemeColors';
import { DEFAULT_COLOR_THEME } from '../theme/themeCatalogue';

const COLOUR = /^#([0-9a-f]{3}|[0-9a-f]{6})$/i;
const readColour = (colour: string) => (COLOUR.test(colour) ? rgbChannels(expandShortHex(colour)) : null);

/** Makes a colour of three or six digits translucent. Returns any other colour unchanged. */
export function withAlpha(colour: string, alpha: number): string {
  const channels = readColour(colour);
  return channels ? `rgba(${channels.join(', ')}, ${alpha})` : colour;
}

/** The app's own mixing, for colours of three digits too. */
export const mixHex = (from: string, to: string, fraction: number): string =>
  readColour(from) && readColour(to)
    ? mixSixDigits(expandShortHex(from), expandShortHex(to), fraction)
    : from;

const LIGHT_GROUND = '#f4f3f1';
const INK = '#1c1a17';
const READABLE = 4.5;

/** An accent that reads on the light field's pale ground: moved toward ink just as far as it takes. */
export function displayAccent(accent: string, isDark: boolean): string {
  if (isDark) return accent;
  const gold = getThemeColors('light', DEFAULT_COLOR_THEME);
  if (accent.toLowerCase() === gold.primary) return gold.primaryDark;
  for (let step = 0; step < 25; step++) {
    const mixed = mixHex(accent, INK, step * 0.04);
    if ((luminance(LIGHT_GROUND) + 0.05) / (luminance(mixed) + 0.05) >= READABLE) return mixed;
  }
  return INK;
}
