import { clientDay } from '@corvanta/shared/src/coaching/client/clientDay';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { WeekDayDots } from '#/components/week/WeekDayDots';
import { useLocalization } from '#/lib/localization/useLocalization';
import { mondayOf } from '@corvanta/shared/src/utils/weekStartIso';

/** On which days of this week the client has trained. */
export function ClientWeekCard({ preview }: { preview: CoachingClientPreview }) {
  const { t } = useLocalization();
  const { day, workouts = [] } = preview;
  const monday = mondayOf(day);
  const trained = workouts.flatMap(({ workoutLogEndedAt: at }) => {
    const date = at ? clientDay(preview, at) : '';
    return date >= monday && date <= day ? date : [];
  });
  const weekdays = new Set(trained.map((date) => parseYmd(date).getDay()));
  const count = trained.length;
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Text variant="h4" style={styles.title}>
          {t('This week')}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {count === 1 ? t('1 workout') : t('{count} workouts', { count })}
        </Text>
      </View>
      <WeekDayDots
        todaysWeekday={parseYmd(day).getDay()}
        currentWeekData={[0, 1, 2, 3, 4, 5, 6].map((weekday) => ({
          hasWorkout: weekdays.has(weekday),
          isFrozen: false,
        }))}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
});
