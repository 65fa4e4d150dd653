import type { ViewStyle } from 'react-native';
import { useAuroraSkin } from '#/components/aurora/auroraSkin';
import { glassSelected, glassSurface } from '#/components/aurora/glassStyles';
import { useMobileTheme } from '#/components/theme/useMobileTheme';

/** The ground of a card that can be chosen: glass over the lights, otherwise the theme's own. */
export function useCardSurface(selected: boolean, accent: string): { skinned: boolean; style: ViewStyle } {
  const skinned = useAuroraSkin();
  const { colors, isDark, themeShape } = useMobileTheme();
  const radius = themeShape.radii.xl;
  if (skinned) {
    const style = selected
      ? glassSelected(colors, isDark, radius, accent)
      : glassSurface(colors, isDark, radius);
    return { skinned, style: { ...style, borderWidth: 1.5 } };
  }
  return {
    skinned,
    style: {
      backgroundColor: selected ? colors.surface : colors.card,
      borderColor: selected ? accent : colors.border,
      borderWidth: 1.5,
      borderRadius: radius,
    },
  };
}
