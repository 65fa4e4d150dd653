/*
 * Shows the schedule of a followed program in a month calendar, with the chosen day spelled out
 * below. The schedule hook supplies dated entries, which are grouped by date key, and the same key
 * ties together cell, selection and time off. A press on a cell only changes the selected key; the
 * rows beneath follow from it.
 */
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { programDayName } from '@corvanta/shared/src/training/programs/programDayName';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import type { ScheduleEntry } from '@corvanta/shared/src/training/programs/programSchedule';
import {
  activeProgramTimeOff,
  type TimeOffPeriod,
} from '@corvanta/shared/src/training/programs/programTimeOff';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { groupBy } from '@corvanta/shared/src/utils/groupBy';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { SEVENTH, spacing } from '#/components/type/tokens';
import { calendarDayText, MonthCalendar } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ScheduleBadge, ScheduleLegend } from './ScheduleBadge';
import { useProgramSchedule } from './useProgramSchedule';

interface ProgramScheduleCalendarProps {
  program: WorkoutProgram;
  progress: ProgramProgress;
}

/** A month of the program: what was done, what comes, and the breaks between. */
export function ProgramScheduleCalendar({ program, progress }: ProgramScheduleCalendarProps) {
  const { t, language } = useLocalization();
  const { entries, today } = useProgramSchedule(program, progress);
  // Starts on today, so the list below is filled at once. The initial value is read on the first
  // render only: if today changes while this is open, the selection stays where it was.
  const [selected, setSelected] = useState(today);
  // One date can hold several entries. The cell shows one of them, the list below shows them all.
  const byDate = useMemo(() => groupBy(entries, ({ dateKey }) => dateKey), [entries]);
  // Asked for each cell and again for the selected day, so a break reads the same in both places.
  const breakOn = (dateKey: string) => activeProgramTimeOff(progress.programTimeOff, dateKey);
  // A date without entries gives an empty list, and the text below then names the break, or says
  // that nothing is scheduled if there is no break or it has no title.
  const chosen = byDate.get(selected) ?? [];

  return (
    <View>
      <MonthCalendar
        startsAt={today}
        renderDay={({ dateKey, dayOfMonth, inMonth }) => (
          <DayCell
            key={dateKey}
            dayOfMonth={dayOfMonth}
            inMonth={inMonth}
            isToday={dateKey === today}
            isSelected={dateKey === selected}
            entry={entryToShow(byDate.get(dateKey))}
            period={breakOn(dateKey)}
            onPress={() => setSelected(dateKey)}
          />
        )}
      />
      <ScheduleLegend />
      <View style={styles.rows}>
        <Text variant="label">
          {calendarDayText(selected, language, { weekday: 'long', day: 'numeric', month: 'long' })}
        </Text>
        {chosen.map((entry) => (
          <View key={`${entry.dateKey}-${entry.absoluteDay ?? entry.title}`} style={styles.row}>
            <ScheduleBadge entry={entry} />
            <Text style={styles.title}>{nameOf(entry, t)}</Text>
          </View>
        ))}
        {chosen.length === 0 && (
          <Text color="textSecondary">{breakOn(selected)?.title || t('Nothing scheduled')}</Text>
        )}
      </View>
    </View>
  );
}

/** A finished workout may have been taken out of the program since. */
const nameOf = ({ day, title }: ScheduleEntry, t: Translate) =>
  programDayName({ ...(day ?? { programDayType: 'Workout' }), workoutTitle: title }, t);

/**
 * Picks the entry that stands for a date: a completed one first, then today's, then whichever
 * comes first. With an upcoming and a completed entry on one date the cell shows the completed
 * one. No entries give undefined, which the cell takes as an empty day.
 */
const entryToShow = (entries: readonly ScheduleEntry[] = []) =>
  entries.find(({ status }) => status === 'completed') ??
  entries.find(({ status }) => status === 'today') ??
  entries[0];

interface DayCellProps {
  dayOfMonth: number;
  /**
   * False for the days of neighbouring months that fill up the grid. They are faded but can still
   * be pressed and selected.
   */
  inMonth: boolean;
  isToday: boolean;
  isSelected: boolean;
  entry: ScheduleEntry | undefined;
  /**
   * The break that covers this date, if there is one. The badge is told of it even when the day
   * also has an entry.
   */
  period: TimeOffPeriod | undefined;
  onPress: () => void;
}

function DayCell({ dayOfMonth, inMonth, isToday, isSelected, entry, period, onPress }: DayCellProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  // Words for what the badge shows, spoken after the day number. An entry goes before a break: a
  // workout finished during time off is read out as the workout.
  const held = entry
    ? nameOf(entry, t)
    : period
      ? t('Time off: {title}', { title: period.title ?? '' })
      : t('Nothing scheduled');
  // Today is told apart by the heavier text style and the selected day by its border, so both can
  // be seen on the same cell.
  return (
    <PressableOpacity
      accessibilityLabel={`${dayOfMonth}. ${held}`}
      accessibilityState={{ selected: isSelected }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.cell,
        { borderRadius: themeShape.radii.md, borderColor: isSelected ? colors.text : 'transparent' },
        !inMonth && styles.otherMonth,
      ]}
    >
      <Text variant={isToday ? 'label' : 'bodySmall'}>{dayOfMonth}</Text>
      <ScheduleBadge entry={entry} isBreak={period !== undefined} />
    </PressableOpacity>
  );
}

/**
 * The cell always has its border of 2, transparent when not selected, so choosing a day does not
 * move its content. SEVENTH is the width, which puts seven cells in a row.
 */
const styles = StyleSheet.create({
  cell: {
    width: SEVENTH,
    height: 62,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
  },
  otherMonth: { opacity: 0.35 },
  rows: { gap: spacing.sm, marginTop: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
});
