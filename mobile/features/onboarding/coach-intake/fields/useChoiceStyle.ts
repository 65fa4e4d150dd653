import type { ViewStyle } from 'react-native';
import { useAuroraSkin } from '#/components/aurora/auroraSkin';
import { glassSelected, glassSurface } from '#/components/aurora/glassStyles';
import { useMobileTheme } from '#/components/theme/useMobileTheme';

/** The ground of a choice: glass over the lights, otherwise the theme's own. */
export function useChoiceStyle() {
  const { colors, isDark, themeShape } = useMobileTheme();
  const skinned = useAuroraSkin();
  const toStyle = (selected: boolean, borderRadius: number): ViewStyle => {
    if (skinned && selected) return glassSelected(colors, isDark, borderRadius, colors.primary);
    if (skinned) return { ...glassSurface(colors, isDark, borderRadius), borderWidth: 1.5 };
    return {
      backgroundColor: selected ? colors.surface : colors.card,
      borderColor: selected ? colors.primary : colors.border,
      borderWidth: 1.5,
      borderRadius,
    };
  };
  return { radii: themeShape.radii, toStyle };
}
