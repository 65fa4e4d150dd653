import { raisedShadow } from '../kit/raisedShadow';
import { useMobileTheme } from '../theme/useMobileTheme';

/** How messages look that lie over a page. */
export function useFloatingCardStyle() {
  const { colors, themeShape, isDark } = useMobileTheme();
  return [
    {
      backgroundColor: colors.card,
      borderWidth: 1,
      borderColor: colors.borderLight,
      borderRadius: themeShape.radii.lg,
    },
    raisedShadow(colors.shadow, isDark),
  ];
}
