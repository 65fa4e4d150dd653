import { type CalendarCell, calendarMonth } from '@corvanta/shared/src/utils/calendarMonth';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { formatDate } from '#/lib/localization/formatDate';
import type { Locale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { IconHitboxButton } from '../press/IconHitboxButton';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { SEVENTH, spacing } from '../type/tokens';

interface MonthCalendarProps {
  /** The day whose month shows first, as YYYY-MM-DD. */
  startsAt: string;
  /** Later months have nothing to show. */
  endsAt?: string | undefined;
  /** Called with the month that is shown next, as YYYY-MM. */
  onShowMonth?: ((month: string) => void) | undefined;
  renderDay: (day: CalendarCell) => ReactNode;
}

/** A month in whole weeks, with the way to others. Its days are drawn by whoever knows them, a seventh of the width each. */
export function MonthCalendar({ startsAt, endsAt, onShowMonth, renderDay }: MonthCalendarProps) {
  const { t, language } = useLocalization();
  const weekStartsOn = useWeekStartsOn();
  const [shownMonth, setShownMonth] = useState(startsAt.slice(0, 7));
  const [year = 0, month = 1] = shownMonth.split('-').map(Number);
  const cells = calendarMonth(year, month - 1, weekStartsOn);
  const move = (by: number) => () => {
    const next = new Date(Date.UTC(year, month - 1 + by, 1)).toISOString().slice(0, 7);
    setShownMonth(next);
    onShowMonth?.(next);
  };
  const isLast = endsAt !== undefined && shownMonth >= endsAt.slice(0, 7);
  return (
    <View>
      <View style={styles.head}>
        <IconHitboxButton accessibilityLabel={t('Previous month')} onPress={move(-1)}>
          <Icon name="chevron-back" size={20} />
        </IconHitboxButton>
        <Text variant="h4">
          {calendarDayText(`${shownMonth}-01`, language, { month: 'long', year: 'numeric' })}
        </Text>
        <IconHitboxButton accessibilityLabel={t('Next month')} disabled={isLast} onPress={move(1)}>
          <Icon name="chevron-forward" size={20} {...(isLast && { color: 'textTertiary' })} />
        </IconHitboxButton>
      </View>
      <View style={styles.grid}>
        {cells.slice(0, 7).map(({ dateKey }) => (
          <Text key={dateKey} variant="caption" color="textTertiary" align="center" style={styles.weekday}>
            {calendarDayText(dateKey, language, { weekday: 'narrow' })}
          </Text>
        ))}
        {cells.map(renderDay)}
      </View>
    </View>
  );
}

/** A calendar day in words, the same in every time zone. */
export const calendarDayText = (dateKey: string, language: Locale, options: Intl.DateTimeFormatOptions) =>
  formatDate(new Date(`${dateKey}T00:00:00Z`), language, { ...options, timeZone: 'UTC' });

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  weekday: { width: SEVENTH, paddingVertical: spacing.xs },
});
