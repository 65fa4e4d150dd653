import { phrase, type Phrase, type Translate } from '../../localization/phrase.ts';
import { addDaysYmd, daysBetween, parseYmd, toLocalYmd } from '../../utils/localDay.ts';
import { type WeekStart, weekStartIso } from '../../utils/weekStartIso.ts';

/** Something that was done at a time. */
interface Dated {
  key: string;
  /** Epoch milliseconds. */
  at: number;
}

export type HistoryRow<Entry extends Dated> =
  | { type: 'week'; key: string; count: number }
  | { type: 'entry'; key: string; entry: Entry };

/** What was done, the latest first, each week under a heading whose key is its first day. */
export function toHistoryRows<Entry extends Dated>(
  entries: readonly Entry[],
  weekStart: WeekStart,
): HistoryRow<Entry>[] {
  const rows: HistoryRow<Entry>[] = [];
  let week: Extract<HistoryRow<Entry>, { type: 'week' }> | undefined;
  for (const entry of entries) {
    const key = weekStartIso(toLocalYmd(new Date(entry.at)), weekStart);
    if (week?.key !== key) rows.push((week = { type: 'week', key, count: 0 }));
    week.count += 1;
    rows.push({ type: 'entry', key: entry.key, entry });
  }
  return rows;
}

/** "This Week", "Last Week", or from when to when. */
export function weekLabel(firstDay: string, today: string, weekStart: WeekStart, locale: string): Phrase {
  const weeksAgo = Math.round(daysBetween(firstDay, weekStartIso(today, weekStart)) / 7);
  if (weeksAgo === 0) return phrase('This Week');
  if (weeksAgo === 1) return phrase('Last Week');
  const isThisYear = firstDay.slice(0, 4) === today.slice(0, 4);
  const dayOf = (day: string, withYear = false) =>
    parseYmd(day).toLocaleDateString(locale, {
      month: 'short',
      day: 'numeric',
      ...(withYear && { year: 'numeric' }),
    });
  return phrase('{from} – {to}', { from: dayOf(firstDay), to: dayOf(addDaysYmd(firstDay, 6), !isThisYear) });
}

/** When a workout was: "Yesterday · 9:41 AM". Empty for an instant that can't be read. */
export function historyTimestamp(instant: string, t: Translate, locale?: string, now = new Date()): string {
  const date = new Date(instant);
  if (Number.isNaN(date.getTime())) return '';
  const time = date.toLocaleTimeString(locale, { hour: 'numeric', minute: '2-digit' });
  return `${dayText(date, t, locale, now)} · ${time}`;
}

function dayText(date: Date, t: Translate, locale: string | undefined, now: Date): string {
  const daysAgo = daysBetween(toLocalYmd(date), toLocalYmd(now));
  if (daysAgo === 0) return t('Today');
  if (daysAgo === 1) return t('Yesterday');
  const isThisYear = date.getFullYear() === now.getFullYear();
  return date.toLocaleDateString(locale, {
    month: 'short',
    day: 'numeric',
    ...(!isThisYear && { year: 'numeric' }),
  });
}
