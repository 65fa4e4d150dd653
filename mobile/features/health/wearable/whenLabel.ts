import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { addDaysYmd, daysBetween, parseYmd } from '@corvanta/shared/src/utils/localDay';
import { formatDate } from '#/lib/localization/formatDate';
import type { Locale } from '#/lib/localization/locales';

interface When {
  date: string;
  /** A night has the date on which it ended. */
  kind: 'night' | 'day';
  today: string;
  /** The day that is looked at. */
  reference?: string;
  /** For a figure that is shown for a later day than its own. */
  from?: boolean;
}

/** When something was measured, as people say it. */
export function whenLabel(
  { date, kind, today, reference = today, from = false }: When,
  t: Translate,
  language: Locale,
): string {
  if (kind === 'day') {
    if (date === today) return t('Today');
    if (date === addDaysYmd(today, -1)) return from ? t('From yesterday') : t('Yesterday');
    const day = dayName(date, reference, 0, language) ?? monthAndDay(date, language);
    return from ? t('From {day}', { day }) : day;
  }
  if (date === today && !from) return t('Last night');
  const evening = addDaysYmd(date, -1);
  const day = dayName(evening, reference, 1, language);
  if (day) return from ? t('From {day} night', { day }) : t('{day} night', { day });
  const named = { date: monthAndDay(evening, language) };
  return from ? t('From the night of {date}', named) : t('Night of {date}', named);
}

/** Within a week a weekday says enough. */
function dayName(date: string, reference: string, least: number, language: Locale) {
  const ago = daysBetween(date, reference);
  return ago >= least && ago <= 6 ? formatDate(parseYmd(date), language, { weekday: 'long' }) : null;
}

const monthAndDay = (date: string, language: Locale) =>
  formatDate(parseYmd(date), language, { month: 'short', day: 'numeric' });
