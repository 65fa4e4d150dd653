import { calendarMonth } from '@corvanta/shared/src/programs/calendarMonth';
import type { ProgramProgress } from '@corvanta/shared/src/programs/ProgramProgress';
import type { ScheduleEntry } from '@corvanta/shared/src/programs/programSchedule';
import { activeProgramTimeOff, type TimeOffPeriod } from '@corvanta/shared/src/programs/programTimeOff';
import type { WorkoutProgram } from '@corvanta/shared/src/programs/WorkoutProgram';
import { groupBy } from '@corvanta/shared/src/utils/groupBy';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ScheduleBadge } from './ScheduleBadge';
import { useProgramSchedule } from './useProgramSchedule';

interface ProgramScheduleCalendarProps {
  program: WorkoutProgram;
  progress: ProgramProgress;
}

/** A month of the program: what was done, what comes, and the breaks between. */
export function ProgramScheduleCalendar({ program, progress }: ProgramScheduleCalendarProps) {
  const { t, language } = useLocalization();
  const weekStartsOn = useWeekStartsOn();
  const { entries, today } = useProgramSchedule(program, progress);
  const [selected, setSelected] = useState(today);
  const [shownMonth, setShownMonth] = useState(today.slice(0, 7));
  const byDate = useMemo(() => groupBy(entries, ({ dateKey }) => dateKey), [entries]);
  const [year = 0, month = 1] = shownMonth.split('-').map(Number);
  const cells = calendarMonth(year, month - 1, weekStartsOn);
  const move = (by: number) => () =>
    setShownMonth(new Date(Date.UTC(year, month - 1 + by, 1)).toISOString().slice(0, 7));
  const breakOn = (dateKey: string) => activeProgramTimeOff(progress.programTimeOff, dateKey);
  const chosen = byDate.get(selected) ?? [];

  return (
    <View>
      <View style={styles.head}>
        <IconHitboxButton accessibilityLabel={t('Previous month')} onPress={move(-1)}>
          <Icon name="chevron-back" size={20} />
        </IconHitboxButton>
        <Text variant="h4">
          {inLanguage(`${shownMonth}-01`, language, { month: 'long', year: 'numeric' })}
        </Text>
        <IconHitboxButton accessibilityLabel={t('Next month')} onPress={move(1)}>
          <Icon name="chevron-forward" size={20} />
        </IconHitboxButton>
      </View>
      <View style={styles.grid}>
        {cells.slice(0, 7).map(({ dateKey }) => (
          <Text key={dateKey} variant="caption" color="textTertiary" align="center" style={styles.weekday}>
            {inLanguage(dateKey, language, { weekday: 'narrow' })}
          </Text>
        ))}
        {cells.map(({ dateKey, dayOfMonth, inMonth }) => (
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
        ))}
      </View>
      <View style={styles.rows}>
        <Text variant="label">
          {inLanguage(selected, language, { weekday: 'long', day: 'numeric', month: 'long' })}
        </Text>
        {chosen.map((entry) => (
          <View key={`${entry.dateKey}-${entry.absoluteDay ?? entry.title}`} style={styles.row}>
            <ScheduleBadge entry={entry} />
            <Text style={styles.title}>{entry.title || t('Rest')}</Text>
          </View>
        ))}
        {chosen.length === 0 && (
          <Text color="textSecondary">{breakOn(selected)?.title || t('Nothing scheduled')}</Text>
        )}
      </View>
    </View>
  );
}

const entryToShow = (entries: readonly ScheduleEntry[] = []) =>
  entries.find(({ status }) => status === 'completed') ??
  entries.find(({ status }) => status === 'today') ??
  entries[0];

const inLanguage = (dateKey: string, language: string, options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(language, { ...options, timeZone: 'UTC' }).format(new Date(`${dateKey}T00:00:00Z`));

interface DayCellProps {
  dayOfMonth: number;
  inMonth: boolean;
  isToday: boolean;
  isSelected: boolean;
  entry: ScheduleEntry | undefined;
  period: TimeOffPeriod | undefined;
  onPress: () => void;
}

function DayCell({ dayOfMonth, inMonth, isToday, isSelected, entry, period, onPress }: DayCellProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const held = entry
    ? entry.title || t('Rest')
    : period
      ? t('Time off: {title}', { title: period.title ?? '' })
      : t('Nothing scheduled');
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

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  weekday: { width: `${100 / 7}%`, paddingVertical: spacing.xs },
  cell: {
    width: `${100 / 7}%`,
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
