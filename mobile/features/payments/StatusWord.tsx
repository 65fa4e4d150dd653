import type { BillingTone } from '@corvanta/shared/src/coaching/practice/coachBillingStatus';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

const DOTS = { good: 'success', bad: 'danger', warn: 'warning' } as const;

/** How a payment stands: a dot and a word. */
export function StatusWord({ tone, label }: { tone: BillingTone; label: string }) {
  const colors = useThemeColors();
  const dot = tone === 'neutral' || tone === 'muted' ? 'textTertiary' : DOTS[tone];
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: colors[dot] }]} />
      <Text variant="caption" color={tone === 'bad' ? 'danger' : 'textSecondary'} style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  dot: { width: 6, height: 6, borderRadius: 3 },
  label: { fontWeight: '600' },
});
