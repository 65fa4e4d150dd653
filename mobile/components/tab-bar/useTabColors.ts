import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useMobileTheme } from '../theme/useMobileTheme';
import { LENS_STRENGTH, tabBarTint } from './tabBarTint';

/** What the glyphs, the live dot's ring and the lens are painted with. */
export function useTabColors() {
  const { colors, isDark } = useMobileTheme();
  const tint = tabBarTint(colors.primary, colors);
  return {
    tint,
    restColor: colors.textSecondary,
    ringColor: colors.card,
    lens: {
      background: colorWithOpacity(tint, isDark ? LENS_STRENGTH : 0.12),
      border: colorWithOpacity(tint, isDark ? 0.26 : 0.16),
    },
  };
}
