/*
 * Shortens a span of days to what tells its two ends apart: the month is said once if it is
 * shared, and years appear only if they differ. Days that can't be read are shown as they came.
 */
import { type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';
import { SHORT_MONTHS } from '../../localization/shortMonths.ts';
import { isYmd } from '../../utils/localDay.ts';

/** "Mar 2–8", "Mar 30–Apr 5", "Dec 28, 2026–Jan 3, 2027". */
export function formatShoppingPlanWindow(fromDay: string, toDay: string): Phrase {
  const [from, to] = [readDay(fromDay), readDay(toDay)];
  if (!from || !to) return phraseFromData(`${fromDay}–${toDay}`);
  if (fromDay === toDay) return phrase('{month} {day}', from);
  if (from.year !== to.year) {
    return phrase('{month} {day}, {year}–{endMonth} {endDay}, {endYear}', { ...from, ...endOf(to) });
  }
  // Comparing months is enough here, because spans across years have already returned.
  return from.month === to.month
    ? phrase('{month} {day}–{endDay}', { ...from, ...endOf(to) })
    : phrase('{month} {day}–{endMonth} {endDay}', { ...from, ...endOf(to) });
}

/**
 * Renamed so that both ends fit into one set of values without the second overwriting the first.
 */
const endOf = ({ month, day, year }: NonNullable<ReturnType<typeof readDay>>) => ({
  endMonth: month,
  endDay: day,
  endYear: year,
});

function readDay(text: string) {
  const [year = 0, monthNumber = 0, day = 0] = text.split('-').map(Number);
  const month = isYmd(text) && SHORT_MONTHS[monthNumber - 1];
  return month ? { year, month, day } : null;
}
