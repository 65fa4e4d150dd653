import { contrastRatio, readableThemeColor } from '@corvanta/shared/src/utils/colour/contrast';
import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import type { ThemeColors } from '../theme/themeTypes';

const READABLE = 3;
/** How much of the tint the lens behind an active tab shows, at most. */
export const LENS_STRENGTH = 0.18;

/** The active tab's colour: the accent, where it can be told from the background. */
export const tabBarTint = (accent: string, colors: ThemeColors): string =>
  contrastRatio(accent, colors.background) >= READABLE ? accent : colors.text;

/** The active tab's label: small letters on the tinted lens need more than the glyph does. */
export const tabLabelTint = (tint: string, colors: ThemeColors): string =>
  readableThemeColor(
    tint,
    [colors.card, colors.background].map((ground) => mixHex(ground, tint, LENS_STRENGTH)),
  );
