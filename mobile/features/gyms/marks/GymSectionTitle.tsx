import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface GymSectionTitleProps {
  title: string;
  detail?: string | undefined;
  actionLabel?: string | undefined;
  onAction?: (() => unknown) | undefined;
  style?: StyleProp<ViewStyle>;
}

/** Heads a part of a gym's page. */
export const GymSectionTitle = ({ title, detail, actionLabel, onAction, style }: GymSectionTitleProps) => (
  <View style={[styles.row, style]}>
    <View style={styles.texts}>
      <Text variant="h4" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {detail ? (
        <Text variant="bodySmall" color="textTertiary" numberOfLines={1} style={styles.detail}>
          {detail}
        </Text>
      ) : null}
    </View>
    {actionLabel && onAction ? (
      <Button variant="secondary" title={actionLabel} onPress={onAction} size="sm" />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginTop: spacing.md,
  },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  // The detail gives way first.
  title: { flexShrink: 0, maxWidth: '100%' },
  detail: { flexShrink: 1 },
});
