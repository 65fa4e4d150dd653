import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HelpInfoModal } from '#/components/help/HelpInfoModal';
import { Card } from '#/components/kit/Card';
import { StreakBadge } from '#/components/kit/StreakBadge';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FrozenSnowflake } from '#/components/week/FrozenSnowflake';
import { WeekDayDots, type WeekDayRecord } from '#/components/week/WeekDayDots';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ActivityWeekStreakProps {
  /** Weeks in a row with a workout. */
  count: number;
  /** Days in a row, which days of rest may hold. */
  dayCount: number;
  /** By weekday, Sunday first. */
  week: readonly WeekDayRecord[];
}

/** How steadily somebody trains: the weeks and the days in a row, and the days of this week. */
export const ActivityWeekStreak = memo(function ActivityWeekStreak({
  count,
  dayCount,
  week,
}: ActivityWeekStreakProps) {
  const { t } = useLocalization();
  const { info, textTertiary } = useThemeColors();
  const [isExplained, setExplained] = useState(false);
  const days = week.filter(({ hasWorkout }) => hasWorkout).length;
  const frozen = week.filter(({ hasWorkout, isFrozen }) => isFrozen && !hasWorkout).length;
  return (
    <>
      <Card
        accessibilityHint={t('Explains how streaks are counted')}
        onPress={() => setExplained(true)}
        style={styles.card}
      >
        <View style={styles.head}>
          <StreakBadge count={count} size={52} />
          <View style={styles.texts}>
            <Text variant="h4">
              {count > 1 ? t('{count} weeks in a row', { count }) : t('A new streak of weeks begins')}
            </Text>
            <Text variant="bodySmall" color="textSecondary">
              {days === 1
                ? t('1 training day this week')
                : t('{count} training days this week', { count: days })}
            </Text>
            {dayCount > 1 && (
              <Text variant="bodySmall" color="textSecondary">
                {t('{count} days in a row', { count: dayCount })}
              </Text>
            )}
          </View>
          <Icon name="help-circle-outline" size={20} color={textTertiary} />
        </View>
        <WeekDayDots currentWeekData={week} />
        {frozen > 0 && (
          <View style={styles.frozen}>
            <FrozenSnowflake size={16} color={info} />
            <Text variant="bodySmall" color="textSecondary">
              {frozen === 1
                ? t('1 frozen day held your days in a row')
                : t('{count} frozen days held your days in a row', { count: frozen })}
            </Text>
          </View>
        )}
      </Card>
      <HelpInfoModal visible={isExplained} onClose={() => setExplained(false)} type="weekStreak" />
    </>
  );
});

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  frozen: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
