import { StyleSheet, View } from 'react-native';
import { withAlpha } from '#/components/aurora/auroraColors';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';

export function Tag({ label, accent = false }: { label: string; accent?: boolean }) {
  const { colors, isDark, themeShape } = useMobileTheme();
  const look = accent
    ? { borderColor: withAlpha(colors.primary, 0.35), backgroundColor: withAlpha(colors.primary, 0.1) }
    : { borderColor: withAlpha(colors.text, isDark ? 0.14 : 0.1) };
  return (
    <View style={[styles.tag, { borderRadius: themeShape.radii.md }, look]}>
      <Text
        variant="labelSmall"
        color={accent ? 'primaryText' : 'textSecondary'}
        numberOfLines={1}
        style={styles.label}
      >
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { maxWidth: '100%', paddingHorizontal: 10, paddingVertical: 5, borderWidth: 1 },
  label: { fontSize: 12 },
});
