import { atClockTime } from '@corvanta/shared/src/utils/clockTime';
import { sundayFirstOf } from '@corvanta/shared/src/utils/weekday';
import type { RepeatedTime } from './notification';

/** The first time of a repetition that is later than an instant. */
export function nextOccurrence(every: RepeatedTime, after: Date): Date {
  const isDue = (date: Date) =>
    date > after && (every.weekday === undefined || sundayFirstOf(date) === every.weekday);
  let daysAhead = 0;
  while (!isDue(atClockTime(after, daysAhead, every))) daysAhead += 1;
  return atClockTime(after, daysAhead, every);
}
