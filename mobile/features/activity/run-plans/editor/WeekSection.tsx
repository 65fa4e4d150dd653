import { aimAtRace } from '@corvanta/shared/src/activity/run-plans/aimAtRace';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { SettingRow } from '#/components/kit/SettingRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DayCalendar } from '#/components/week/DayCalendar';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { WeekdayPicker } from '#/components/week/WeekdayPicker';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { longRunDayOf } from '@corvanta/shared/src/activity/run-plans/longRunDayOf';
import { learnsToRun, planWeeklyMinutes } from '@corvanta/shared/src/activity/run-plans/planWeeklyMinutes';
import type { MondayFirst } from '@corvanta/shared/src/utils/weekday';
import { useExpansion } from './EditorExpansion';
import { patch, type SettingsSectionProps } from './settingsChanges';
import { WheelControl } from './WheelControl';
import { WEEK_ITEMS } from './wheelItems';

/** When the plan begins, how long it is, and on which days the person runs. */
export function WeekSection({ settings, onChange }: SettingsSectionProps) {
  const { t, language } = useLocalization();
  const today = useToday();
  const startRow = useExpansion('start');
  const longRow = useExpansion('longRunDay');
  const { days, weeks, startDate, raceDate } = settings;
  const longDay = learnsToRun(settings) ? undefined : longRunDayOf(settings);
  const runs = planWeeklyMinutes(settings, [])[0]?.runs ?? 0;
  // 1 January 2024 was a Monday.
  const nameOf = (day: MondayFirst) => calendarDayText(`2024-01-0${day + 1}`, language, { weekday: 'long' });
  const weeksText = (count: number) => (count === 1 ? t('1 week') : t('{{count}} weeks', { count }));
  return (
    <MenuSection title={t('Your week')} margin="mx-0" dividerInset={16}>
      <View style={styles.days}>
        <Text variant="bodyLarge">{t('Running days')}</Text>
        <WeekdayPicker
          selected={days}
          tags={longDay === undefined ? {} : { [longDay]: t('Long') }}
          onChange={(selected) => onChange(patch({ days: selected }))}
        />
        {runs < days.length && (
          <Text variant="bodySmall" color="textTertiary">
            {learnsToRun(settings)
              ? t('{count} runs a week are enough at first. The other days are for rest.', { count: runs })
              : t('You begin with {count} runs a week. The other days join in as you grow.', { count: runs })}
          </Text>
        )}
      </View>
      {days.length > 1 && longDay !== undefined && (
        <SettingRow {...longRow} label={t('Long run on')} value={nameOf(longDay)}>
          <View style={styles.chips}>
            {days.map((day) => (
              <Chip
                key={day}
                label={nameOf(day)}
                active={day === longDay}
                accessibilityRole="radio"
                onPress={() => onChange(patch({ longRunDay: day }))}
              />
            ))}
          </View>
        </SettingRow>
      )}
      <SettingRow
        {...startRow}
        label={t('Begins')}
        value={
          startDate === today
            ? t('Today')
            : calendarDayText(startDate, language, { weekday: 'short', day: 'numeric', month: 'short' })
        }
      >
        <DayCalendar
          day={startDate}
          today={today}
          onPick={(day) =>
            onChange((now) => {
              const next = patch({ startDate: day })(now);
              return now.raceDate && now.raceDate > day ? aimAtRace(next, now.raceDate) : next;
            })
          }
        />
      </SettingRow>
      {raceDate ? (
        <SettingRow label={t('Length')} detail={t('Until your race')} value={weeksText(weeks)} />
      ) : (
        <WheelControl
          id="weeks"
          label={t('Length')}
          items={WEEK_ITEMS}
          value={weeks}
          format={weeksText}
          onChange={(count) => onChange(patch({ weeks: count }))}
        />
      )}
    </MenuSection>
  );
}

const styles = StyleSheet.create({
  days: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
