import { StyleSheet, View, type ViewProps } from 'react-native';
import { useMobileTheme } from '../theme/useMobileTheme';
import { glassSurface } from './glassStyles';

/** A panel of glass over the lights. */
export function GlassSheet({ style, ...props }: ViewProps) {
  const { colors, isDark, themeShape } = useMobileTheme();
  return (
    <View {...props} style={[styles.sheet, glassSurface(colors, isDark, themeShape.radii['2xl']), style]} />
  );
}

const styles = StyleSheet.create({ sheet: { padding: 20 } });
