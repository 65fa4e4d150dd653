import type { MondayFirst } from '../../utils/weekday.ts';

/** Sunday and Monday are neighbours, too. */
const daysApart = (a: number, b: number) => Math.min(Math.abs(a - b), 7 - Math.abs(a - b));

const roomAround = (day: MondayFirst, taken: readonly MondayFirst[]) =>
  Math.min(7, ...taken.map((other) => daysApart(day, other)));

/** So many of the days, spread over the week around the long run's. */
export function chooseRunDays(
  days: readonly MondayFirst[],
  longDay: MondayFirst | undefined,
  count: number,
): MondayFirst[] {
  const taken = longDay === undefined ? [] : [longDay];
  const left = days.filter((day) => day !== longDay).toSorted((a, b) => a - b);
  while (taken.length < count && left.length > 0) {
    const rooms = left.map((day) => roomAround(day, taken));
    taken.push(...left.splice(rooms.indexOf(Math.max(...rooms)), 1));
  }
  return taken;
}

/** Days for hard runs that touch neither each other nor the days that are taken. */
export function chooseHardDays(
  days: readonly MondayFirst[],
  taken: readonly MondayFirst[],
  quota: number,
): MondayFirst[] {
  const chosen: MondayFirst[] = [];
  for (const day of days.toSorted((a, b) => a - b)) {
    if (chosen.length < quota && roomAround(day, [...taken, ...chosen]) >= 2) chosen.push(day);
  }
  return chosen;
}
