/*
 * Draws a day as an outlined card with its label, title and optional description on the left and
 * one mark on the right. It holds no state and translates nothing: the caller passes finished
 * texts.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { PillBadge } from '#/components/pill/PillBadge';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface DayRowProps {
  dayLabel: string;
  title: string;
  description?: string | undefined;
  /**
   * Shown only while the day is not completed, since the tick takes the same place. A completed
   * day with the badge "Recovery" shows the tick alone.
   */
  badge?: string | undefined;
  isCompleted: boolean;
  /**
   * Colours the border with the primary colour. It is independent of the mark on the right.
   */
  isCurrent: boolean;
}

/** A day without a workout of its own. */
export function DayRow({ dayLabel, title, description, badge, isCompleted, isCurrent }: DayRowProps) {
  const colors = useThemeColors();
  // The description is tested with a ternary that ends in null. With && an empty string would
  // itself become a child of the View, and React Native does not allow bare text there.
  return (
    <Card variant="outline" padding="px-4 py-3" style={isCurrent && { borderColor: colors.primary }}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text variant="caption" color="textTertiary">
            {dayLabel}
          </Text>
          <Text variant="label">{title}</Text>
          {description ? (
            <Text variant="bodySmall" color="textSecondary">
              {description}
            </Text>
          ) : null}
        </View>
        {isCompleted ? (
          <Icon name="checkmark-circle" size={22} color="success" />
        ) : badge ? (
          <PillBadge label={badge} />
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
