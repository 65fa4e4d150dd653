import { inDigits, listNumbers } from '../../values/numbers.ts';
import { EVERY_OTHER, SPREAD, toEveryOther } from '../heads.ts';
import type { PlanWeek } from '../PlanDay.ts';
import type { PlanEntry } from '../Told.ts';

const A_WEEK =
  /(?<!\d)([1-4])\s*(?:x|times|days|veces|d[ií]as)\s*(?:an?|per|each|every|por|a\s+la|\/)\s*(?:we?e?k|semana)/iu;
const DAYS = 7;

/** "1 and 2 every day, 3 and 4 every other day" */
const NUMBERED = new RegExp(
  String.raw`(?<!\d)(\d{1,2}(?:(?:\s*[,&]\s*|\s+(?:and|y)\s+)\d{1,2})*)\s+(?:${EVERY_OTHER.source})`,
  'iu',
);

/** In a daily routine "step ups 3x8, every other day" and "bike 10 min, 3 times a week" aren't done each day. */
export function keepOften({ days, number }: PlanWeek, text: string) {
  if (days.filter(({ weekday, entries }) => weekday && entries.length > 0).length !== DAYS) return;
  const numbers = listNumbers(NUMBERED.exec(text)?.[1] ?? '');
  const listPlaces = ({ line }: PlanEntry): readonly number[] | undefined => {
    const said = inDigits(line.text);
    const isNamed = numbers.includes(Number(/^\W*(\d{1,2})[.)]/.exec(line.text)?.[1]));
    return isNamed || EVERY_OTHER.test(said) ? toEveryOther(number) : SPREAD[Number(A_WEEK.exec(said)?.[1])];
  };
  for (const day of days)
    day.entries = day.entries.filter((entry) => listPlaces(entry)?.includes(day.weekday ?? 0) ?? true);
}
