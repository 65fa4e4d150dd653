import { useLocalization } from '#/lib/localization/useLocalization';
import { CalendarDay } from './CalendarDay';
import { calendarDayText, MonthCalendar } from './MonthCalendar';

interface DayCalendarProps {
  /** YYYY-MM-DD */
  day: string | undefined;
  /** In whose month the calendar opens while no day is chosen. */
  likelyDay?: string | undefined;
  today: string;
  onPick: (day: string) => void;
}

/** A month to choose a day from. */
export function DayCalendar({ day, likelyDay, today, onPick }: DayCalendarProps) {
  const { language } = useLocalization();
  return (
    <MonthCalendar
      startsAt={day ?? likelyDay ?? today}
      renderDay={({ dateKey, dayOfMonth, inMonth }) => (
        <CalendarDay
          key={dateKey}
          {...{ dayOfMonth, inMonth }}
          accessibilityLabel={calendarDayText(dateKey, language, { day: 'numeric', month: 'long' })}
          isSelected={dateKey === day}
          isFilled={dateKey === day}
          hasRing={dateKey === today}
          onPress={() => onPick(dateKey)}
        />
      )}
    />
  );
}
