import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { SHORT_MONTHS } from '@corvanta/shared/src/localization/shortMonths';
import { addDaysYmd, parseYmd } from '@corvanta/shared/src/utils/localDay';

export const STREAK_TARGETS = [
  { target: 1, label: 'The first one', note: 'Ten minutes count' },
  { target: 3, label: 'A small chain', note: 'You know where your shoes are' },
  { target: 10, label: 'A habit begins', note: 'Skipping feels odd now' },
  { target: 24, label: 'It is yours', note: 'Nobody has to remind you' },
] as const;

/** The day by which a number of training days is reached, in whole weeks. Null without any day to train on. */
export const reachDate = (target: number, start: string, daysPerWeek: number): string | null =>
  daysPerWeek > 0 ? addDaysYmd(start, 7 * Math.ceil(target / daysPerWeek)) : null;

/** "Jan 7" */
export function shortDate(day: string): string {
  const date = parseYmd(day);
  const month = SHORT_MONTHS[date.getMonth()];
  return `${month ? inEnglish(month) : ''} ${date.getDate()}`;
}
