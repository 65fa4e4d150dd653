/*
 * Shows a figure above its label in a themed card. The value is a string, so callers round it and
 * add units themselves.
 */
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** One figure that matters. Those in a row share its width. */
export function StatPill({ label, value }: { label: string; value: string }) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <View style={[styles.pill, { borderRadius: themeShape.radii.md, backgroundColor: colors.card }]}>
      <Text variant="number" style={styles.value}>
        {value}
      </Text>
      <Text variant="caption" color="textTertiary">
        {label}
      </Text>
    </View>
  );
}

/**
 * `flex: 1` starts from a width of zero, so pills in a row become equally wide whatever their
 * texts.
 */
const styles = StyleSheet.create({
  pill: { flex: 1, padding: spacing.md, gap: 2 },
  value: { fontWeight: '800' },
});
