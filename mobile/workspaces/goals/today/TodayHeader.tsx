import { StyleSheet, View } from 'react-native';
import { DestinationCard } from '#/components/kit/DestinationCard';
import { spacing } from '#/components/type/tokens';
import { WeekDayStrip } from '#/components/week/WeekDayStrip';
import { selectGoalDay, useSelectedGoalDay } from '#/features/goals/goal-records/selectedDay';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

const WEEKS_BACK = 52;

/** The day on show, and the way to today's training. */
export function TodayHeader() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const today = useToday();
  const day = useSelectedGoalDay(today);
  return (
    <View style={styles.header}>
      <WeekDayStrip today={today} selectedDate={day} onSelectDate={selectGoalDay} weeksBack={WEEKS_BACK} />
      {day === today && (
        <DestinationCard
          layout="row"
          icon="barbell"
          title={t('Start a workout')}
          onPress={() => navigation.navigate('MainTabs', { screen: 'WorkoutTab' })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ header: { gap: spacing.md } });
