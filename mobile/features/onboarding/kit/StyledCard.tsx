import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAuroraSkin } from '#/components/aurora/auroraSkin';
import { glassSurface } from '#/components/aurora/glassStyles';
import { useMobileTheme } from '#/components/theme/useMobileTheme';

interface StyledCardProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A card among the questions: glass over the lights, otherwise the theme's own. */
export function StyledCard({ children, style }: StyledCardProps) {
  const { colors, isDark, themeShape } = useMobileTheme();
  const borderRadius = themeShape.radii.xl;
  const isSkinned = useAuroraSkin();
  return (
    <View
      style={[
        isSkinned
          ? glassSurface(colors, isDark, borderRadius)
          : { backgroundColor: colors.card, borderRadius },
        style,
      ]}
    >
      {children}
    </View>
  );
}
