import type { ViewStyle } from 'react-native';
import type { ThemeColors } from '../theme/themeTypes';
import { withAlpha } from './auroraColors';

/** A card of glass over the lights. */
export const glassSurface = (colors: ThemeColors, isDark: boolean, borderRadius: number): ViewStyle => ({
  backgroundColor: withAlpha(colors.card, isDark ? 0.46 : 0.6),
  borderColor: withAlpha(colors.text, isDark ? 0.14 : 0.1),
  borderWidth: 1,
  borderRadius,
  overflow: 'hidden',
});

/** The same card once it is chosen. */
export const glassSelected = (
  colors: ThemeColors,
  isDark: boolean,
  borderRadius: number,
  accent: string,
): ViewStyle => ({
  ...glassSurface(colors, isDark, borderRadius),
  backgroundColor: withAlpha(accent, isDark ? 0.22 : 0.14),
  borderColor: withAlpha(accent, isDark ? 0.85 : 0.7),
  borderWidth: 1.5,
});
