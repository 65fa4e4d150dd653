import { Button } from '#/components/kit/Button';
import { SettingRow } from '#/components/kit/SettingRow';
import { DayCalendar } from '#/components/week/DayCalendar';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExpansion } from './EditorExpansion';

interface RaceRowProps {
  id: string;
  label: string;
  detail?: string;
  date: string | undefined;
  /** Where the calendar opens while there is no race. */
  likelyDate: string;
  onPick: (day: string) => void;
  onRemove: () => void;
}

/** The day of a race, if there is one. */
export function RaceRow({ id, label, detail, date, likelyDate, onPick, onRemove }: RaceRowProps) {
  const { t, language } = useLocalization();
  const today = useToday();
  return (
    <SettingRow
      {...useExpansion(id)}
      label={label}
      detail={detail}
      value={date && calendarDayText(date, language, { day: 'numeric', month: 'long' })}
      placeholder={t('None yet')}
    >
      <DayCalendar day={date} likelyDay={likelyDate} today={today} onPick={onPick} />
      {date && (
        <Button variant="outline" icon="close-circle-outline" title={t('No race')} onPress={onRemove} />
      )}
    </SettingRow>
  );
}
