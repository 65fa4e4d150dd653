import { OTHER_DAYS } from '../marks/findOtherDays.ts';
import { isEmpty } from '../work/entries.ts';
import { isRestDay } from './heads.ts';
import type { PlanDay, PlanWeek } from './PlanDay.ts';
import type { Told } from './Told.ts';

export const isOfOtherDays = ({ day }: Told): boolean => day !== undefined && OTHER_DAYS.test(day.name);

/** On which days so many sessions leave the others between them. */
const SPREAD: Readonly<Record<number, readonly number[]>> = { 2: [1, 4], 3: [1, 3, 5], 4: [1, 2, 4, 5] };

/** Does on all weekdays that are left what is told for "the other days". What tells no sets, without any weekdays, is noted. */
export function fillOtherDays(weeks: readonly PlanWeek[], [other]: readonly PlanDay[]): string[] {
  if (!other || other.entries.length === 0) return [];
  if (!weeks.some(({ days }) => days.some(({ weekday }) => weekday))) {
    if (other.entries.every(({ exerciseData }) => exerciseData?.every(isEmpty)))
      return [...new Set(other.entries.flatMap(({ writtenAs }) => writtenAs ?? []))];
    const areSpread = weeks.every(({ days }) => SPREAD[days.length] !== undefined);
    if (!areSpread) for (const { days } of weeks) days.push(structuredClone(other));
    if (!areSpread) return [];
    for (const { days } of weeks)
      for (const [index, day] of days.entries()) day.weekday = SPREAD[days.length]?.[index];
  }
  const isOfRest = isRestDay(other.head.name) || /off|libre|descanso/i.test(other.head.name);
  for (const week of weeks) {
    if (!week.days.some(({ weekday }) => weekday)) continue;
    // "Sunday off" stays so, unless it is said of the days of rest.
    const isTaken = ({ entries, head }: PlanDay) =>
      entries.length > 0 || (isRestDay(head.title) && !isOfRest);
    const taken = week.days.filter(isTaken).map(({ weekday }) => weekday);
    const left = [1, 2, 3, 4, 5, 6, 7].filter((weekday) => !taken.includes(weekday));
    week.days = [
      ...week.days.filter(({ weekday }) => !weekday || !left.includes(weekday)),
      ...left.map((weekday): PlanDay => ({
        ...structuredClone(other),
        head: { weekdays: [weekday], title: '', name: '' },
        weekday,
      })),
    ];
  }
  return [];
}
