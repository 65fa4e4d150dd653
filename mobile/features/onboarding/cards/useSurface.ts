import { useMemo } from 'react';
import type { ViewStyle } from 'react-native';
import { withAlpha } from '#/components/aurora/auroraColors';
import { useMobileTheme } from '#/components/theme/useMobileTheme';

/** The ground of a card that lies over the lights without letting them through. */
export function useSurface(): ViewStyle {
  const { colors, isDark, themeShape } = useMobileTheme();
  const borderRadius = themeShape.radii['2xl'];
  return useMemo(
    () => ({
      borderRadius,
      backgroundColor: colors.card,
      borderWidth: 1,
      borderColor: withAlpha(colors.text, isDark ? 0.22 : 0.14),
      overflow: 'hidden',
    }),
    [borderRadius, colors, isDark],
  );
}
