import type { ThemeColors } from '../theme/themeTypes';
import { parseColorToRgb } from './parseColorToRgb';

interface ChipTint {
  iconColor?: string | undefined;
  /** Turns the icon's chip into one tinted with this colour. */
  iconBackgroundColor?: string | undefined;
}

const NEAR_WHITE = 245;

/** What a help item's icon and the chip around it are painted with. */
export function helpChipColors(
  { iconColor, iconBackgroundColor }: ChipTint,
  colors: ThemeColors,
  isDark: boolean,
) {
  if (!iconBackgroundColor) {
    return {
      icon: iconColor ?? colors.primary,
      background: colors.card,
      border: colors.borderLight,
      shadow: 'transparent',
    };
  }
  // A white glyph would vanish on the pale chip.
  const isNearWhite = parseColorToRgb(iconColor)?.every((channel) => channel >= NEAR_WHITE) ?? false;
  return {
    icon: isNearWhite ? iconBackgroundColor : (iconColor ?? iconBackgroundColor),
    background: translucent(iconBackgroundColor, isDark ? 0.2 : 0.12),
    border: translucent(iconBackgroundColor, isDark ? 0.34 : 0.18),
    shadow: translucent(iconBackgroundColor, isDark ? 0.22 : 0.08),
  };
}

function translucent(colour: string, opacity: number): string {
  const channels = parseColorToRgb(colour);
  return channels ? `rgba(${channels.join(', ')}, ${opacity})` : colour;
}
