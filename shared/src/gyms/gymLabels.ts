import { DAY_LABELS, DAY_NAMES } from '../localization/weekdayNames.ts';
import { type Phrase, phrase, phraseFromData } from '../localization/phrase.ts';
import { SHORT_MONTHS } from '../localization/shortMonths.ts';
import { parseYmd, toLocalYmd } from '../utils/localDay.ts';
import { mondayFirst, toSundayFirst } from '../utils/weekday.ts';
import { weekdayOf } from '../utils/weekday.ts';

/** Gyms count their weekdays from Monday. */

const NO_DAY = phraseFromData('');

/** Numbers past either end of the week come round: 7 is Monday, -1 is Sunday. */
export const weekdayShort = (weekday: number): Phrase =>
  DAY_LABELS[toSundayFirst(mondayFirst(weekday))] ?? NO_DAY;
export const weekdayLong = (weekday: number): Phrase =>
  DAY_NAMES[toSundayFirst(mondayFirst(weekday))] ?? NO_DAY;

/** "Oct 21" */
export function dateLabel(day: string): Phrase {
  const date = parseYmd(day);
  return phrase('{month} {day}', { month: SHORT_MONTHS[date.getMonth()] ?? '', day: date.getDate() });
}

/** The same for an instant, on the reader's calendar. */
export const dateLabelAt = (instant: string): Phrase => dateLabel(toLocalYmd(new Date(instant)));

/** "Wed, Oct 21" */
export const dayDateLabel = (day: string): Phrase =>
  phrase('{weekday}, {date}', { weekday: weekdayShort(weekdayOf(day)), date: dateLabel(day) });
