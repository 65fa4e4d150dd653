import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

export interface StatRowProps {
  label: string;
  /** Without one the label stands alone. */
  value?: string | undefined;
  hint?: string | undefined;
  /** For texts that are compared character by character. */
  mono?: boolean;
  /** "capitals" for many figures below each other, "status" where the label counts more than its value. */
  look?: keyof typeof LOOKS;
  valueColor?: string | undefined;
}

const LOOKS = {
  plain: { variant: 'body', label: 'textSecondary', value: 'text' },
  capitals: { variant: 'tabLabel', label: 'textTertiary', value: 'text' },
  status: { variant: 'label', label: 'text', value: 'textSecondary' },
} as const;

/** A figure or a state, and what it is called. Rows stand in a `MenuSection`. */
export function StatRow({ label, value, hint, mono = false, look = 'plain', valueColor }: StatRowProps) {
  const colors = LOOKS[look];
  return (
    <View style={styles.row}>
      <View style={styles.labels}>
        <Text
          variant={colors.variant}
          color={colors.label}
          numberOfLines={2}
          style={look === 'capitals' && styles.capitals}
        >
          {label}
        </Text>
        {hint ? (
          <Text variant="caption" color="textTertiary">
            {hint}
          </Text>
        ) : null}
      </View>
      {value ? (
        <Text
          selectable
          variant={look === 'status' ? 'body' : 'label'}
          align="right"
          color={valueColor ?? colors.value}
          {...(look === 'status' && { numberOfLines: 1 })}
          style={[styles.value, mono && styles.mono]}
        >
          {value}
        </Text>
      ) : null}
    </View>
  );
}

/** What something is set to, or whose it is. */
export const StatusRow = (row: Pick<StatRowProps, 'label' | 'value'>) => <StatRow {...row} look="status" />;

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  labels: { flex: 1, gap: 2 },
  capitals: { textTransform: 'uppercase', letterSpacing: 0.8 },
  value: { flexShrink: 0, maxWidth: '60%', fontVariant: ['tabular-nums'] },
  mono: { fontFamily: 'monospace', fontWeight: '400' },
});
