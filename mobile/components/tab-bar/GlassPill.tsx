import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GlassBackdrop } from '../glass/GlassBackdrop';
import { useGlassPalette } from '../glass/useGlassPalette';
import { useMobileTheme } from '../theme/useMobileTheme';

interface GlassPillProps {
  radius: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The glass that the tabs stand on. */
export function GlassPill({ radius, style, children }: GlassPillProps) {
  const { colors, isDark } = useMobileTheme();
  const palette = useGlassPalette();
  return (
    <View
      style={[
        styles.pill,
        {
          borderRadius: radius,
          backgroundColor: palette.background,
          borderColor: palette.border,
          boxShadow: `0 8px 24px ${colorWithOpacity(colors.shadow, isDark ? 0.32 : 0.14)}`,
        },
        style,
      ]}
    >
      <GlassBackdrop palette={palette} borderRadius={radius} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ pill: { borderWidth: StyleSheet.hairlineWidth } });
