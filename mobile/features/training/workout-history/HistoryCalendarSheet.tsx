/*
 * Shows a month calendar with the trained days marked, and below it the workouts of one selected
 * day. TrainedDays reads a light list of all finished logs and groups it by local day, which gives
 * the marks and the counts. DayWorkouts then reads the full workouts for the selected day alone,
 * by their ids. Both readings are live, so a change in the database shows up while the sheet is
 * open.
 */
import { groupBy } from '@corvanta/shared/src/utils/groupBy';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText, MonthCalendar } from '#/components/week/MonthCalendar';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkoutHistoryCard } from './WorkoutHistoryCard';

interface HistoryCalendarSheetProps {
  visible: boolean;
  onClose: () => void;
  onOpen: (workout: Workout) => void;
}

/** The days on which somebody trained. A press on one shows its workouts. */
export function HistoryCalendarSheet({ visible, onClose, onOpen }: HistoryCalendarSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Calendar')} showCloseButton>
      <TrainedDays onOpen={onOpen} />
    </BottomSheet>
  );
}

/**
 * Being a component of its own inside the sheet, it keeps the picked day and the queries out of
 * HistoryCalendarSheet.
 */
function TrainedDays({ onOpen }: Pick<HistoryCalendarSheetProps, 'onOpen'>) {
  const { t, language } = useLocalization();
  // Made once, so that useLive gets the same query at each render and not a new one to subscribe
  // to.
  const live = useMemo(() => optional.observeFinishedLogs(), []);
  const { value: logs } = useLive(live);
  // The keys are local calendar days, to match the dateKey of the calendar. While the logs are
  // still being read the map is empty, and no day is marked.
  const byDay = useMemo(
    () => groupBy(logs ?? [], ({ endedAtMs }) => toLocalYmd(new Date(endedAtMs))),
    [logs],
  );
  // Fixed when the component mounts, so the range of the calendar does not shift if midnight
  // passes meanwhile.
  const [today] = useState(() => toLocalYmd());
  const [picked, setPicked] = useState<string | null>(null);
  // Until a day is pressed, the selection follows the data: the day of the first log in the list,
  // or today without any logs. After a press the picked day stays, even if its last workout goes.
  const selected = picked ?? [...byDay.keys()][0] ?? today;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <MonthCalendar
        startsAt={today}
        endsAt={today}
        renderDay={({ dateKey, dayOfMonth, inMonth }) => (
          <Day
            key={dateKey}
            dayOfMonth={dayOfMonth}
            inMonth={inMonth}
            count={byDay.get(dateKey)?.length ?? 0}
            isSelected={dateKey === selected}
            onPress={() => setPicked(dateKey)}
          />
        )}
      />
      <Text variant="label">
        {calendarDayText(selected, language, { weekday: 'long', day: 'numeric', month: 'long' })}
      </Text>
      {byDay.has(selected) ? (
        <DayWorkouts ids={(byDay.get(selected) ?? []).map(({ workoutId }) => workoutId)} onOpen={onOpen} />
      ) : (
        <Text color="textSecondary">{t('No workout on this day')}</Text>
      )}
    </ScrollView>
  );
}

/**
 * Expects at least one id: an empty list would become the key '', and ''.split(',') gives one
 * empty id, not none. TrainedDays draws it only for days that have a log.
 */
function DayWorkouts({ ids, onOpen }: { ids: string[]; onOpen: (workout: Workout) => void }) {
  // ids is a new array at each render and would renew the query every time. The joined text stays
  // equal while the ids do: ['a', 'b'] gives 'a,b', which is split again for the query. This
  // relies on ids without commas.
  const key = ids.join();
  const live = useMemo(() => optional.observeLocalWorkoutsDetailed({ workoutIds: key.split(',') }), [key]);
  const { value = [] } = useLive(live);
  return value.map(({ workout }) => (
    <WorkoutHistoryCard key={workout.workoutId} workout={workout} onPress={onOpen} />
  ));
}

interface DayProps {
  dayOfMonth: number;
  /**
   * False for the days of neighbouring months that fill up the grid. They are dimmed but can still
   * be pressed.
   */
  inMonth: boolean;
  count: number;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * Training is shown by the filled circle, the selection by its border, so a day can have both. The
 * border is there at all times and merely turns transparent, which keeps the number from moving
 * when the selection changes.
 */
function Day({ dayOfMonth, inMonth, count, isSelected, onPress }: DayProps) {
  const { t } = useLocalization();
  const { colors } = useMobileTheme();
  const isTrained = count > 0;
  // Read out after the number of the day, since the fill alone tells a screen reader nothing. A
  // day without training says 0 workouts.
  const held = count === 1 ? t('1 workout') : t('{count} workouts', { count });
  return (
    <PressableOpacity
      accessibilityLabel={`${dayOfMonth}. ${held}`}
      accessibilityState={{ selected: isSelected }}
      haptic="selection"
      onPress={onPress}
      style={[styles.cell, !inMonth && styles.otherMonth]}
    >
      <View
        style={[
          styles.day,
          isTrained && { backgroundColor: colors.primaryButton },
          { borderColor: isSelected ? colors.text : 'transparent' },
        ]}
      >
        <Text variant={isTrained ? 'label' : 'body'} color={isTrained ? colors.onPrimaryButton : 'text'}>
          {dayOfMonth}
        </Text>
      </View>
    </PressableOpacity>
  );
}

/**
 * Seven cells of 100 / 7 percent, about 14.29 each, fill one week row. A radius of 20 makes the 40
 * by 40 day a circle.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing['2xl'] },
  cell: { width: `${100 / 7}%`, height: 46, alignItems: 'center', justifyContent: 'center' },
  otherMonth: { opacity: 0.3 },
  day: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
