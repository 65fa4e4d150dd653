import {
  type HistoryEntry,
  toActivityEntry,
  toWorkoutEntry,
} from '@corvanta/shared/src/activity/historyEntries';
import { groupBy } from '@corvanta/shared/src/utils/groupBy';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { CalendarDay } from '#/components/week/CalendarDay';
import { calendarDayText, MonthCalendar } from '#/components/week/MonthCalendar';
import { optional } from '#/db/optional';
import { WorkoutHistoryCard } from '#/features/training/workout-history/WorkoutHistoryCard';
import { useLive } from '#/hooks/useLive';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ActivityHistoryCard } from '../ActivityHistoryCard';
import { useActivitiesSince } from '../useActivitiesSince';

interface HistoryCalendarSheetProps {
  visible: boolean;
  onClose: () => void;
  onOpen: (entry: HistoryEntry) => void;
}

/** The days on which something was done. A press on one shows what it was. */
export function HistoryCalendarSheet({ visible, onClose, onOpen }: HistoryCalendarSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Calendar')} showCloseButton>
      <ActiveDays onOpen={onOpen} />
    </BottomSheet>
  );
}

const dayOf = (ms: number) => toLocalYmd(new Date(ms));

function ActiveDays({ onOpen }: Pick<HistoryCalendarSheetProps, 'onOpen'>) {
  const { t, language } = useLocalization();
  const [today] = useState(() => toLocalYmd());
  const [month, setMonth] = useState(today.slice(0, 7));
  const live = useMemo(() => optional.observeFinishedLogs(), []);
  const { value: logs } = useLive(live);
  const workouts = useMemo(() => groupBy(logs ?? [], ({ endedAtMs }) => dayOf(endedAtMs)), [logs]);
  const { activities: past } = useActivitiesSince(`${month}-01`);
  const activities = useMemo(() => groupBy(past.map(toActivityEntry), ({ at }) => dayOf(at)), [past]);
  const countOn = (day: string) => (workouts.get(day)?.length ?? 0) + (activities.get(day)?.length ?? 0);

  const [picked, setPicked] = useState<string | null>(null);
  const [latest = today] = [...workouts.keys(), ...activities.keys()].sort().toReversed();
  const selected = picked ?? latest;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <MonthCalendar
        startsAt={today}
        endsAt={today}
        onShowMonth={setMonth}
        renderDay={({ dateKey, dayOfMonth, inMonth }) => {
          const count = countOn(dateKey);
          const held = count === 1 ? t('1 session') : t('{count} sessions', { count });
          return (
            <CalendarDay
              key={dateKey}
              {...{ dayOfMonth, inMonth }}
              accessibilityLabel={`${dayOfMonth}. ${held}`}
              isSelected={dateKey === selected}
              isFilled={count > 0}
              hasRing={dateKey === selected}
              onPress={() => setPicked(dateKey)}
            />
          );
        }}
      />
      <Text variant="label">
        {calendarDayText(selected, language, { weekday: 'long', day: 'numeric', month: 'long' })}
      </Text>
      {countOn(selected) > 0 ? (
        <DayEntries
          workoutIds={(workouts.get(selected) ?? []).map(({ workoutId }) => workoutId)}
          activities={activities.get(selected) ?? []}
          onOpen={onOpen}
        />
      ) : (
        <Text color="textSecondary">{t('Nothing on this day')}</Text>
      )}
    </ScrollView>
  );
}

interface DayEntriesProps extends Pick<HistoryCalendarSheetProps, 'onOpen'> {
  workoutIds: string[];
  activities: readonly HistoryEntry[];
}

function DayEntries({ workoutIds, activities, onOpen }: DayEntriesProps) {
  const key = workoutIds.join();
  const live = useMemo(() => optional.observeLocalWorkoutsDetailed({ workoutIds: key.split(',') }), [key]);
  const { value = [] } = useLive(live);
  return [...value.map(({ workout }) => toWorkoutEntry(workout)), ...activities]
    .toSorted((a, b) => b.at - a.at)
    .map((entry) =>
      entry.kind === 'workout' ? (
        <WorkoutHistoryCard key={entry.key} workout={entry.workout} onPress={() => onOpen(entry)} />
      ) : (
        <ActivityHistoryCard key={entry.key} past={entry.past} onPress={() => onOpen(entry)} />
      ),
    );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing['2xl'] },
});
