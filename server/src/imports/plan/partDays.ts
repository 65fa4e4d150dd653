import type { Told } from './Told.ts';

/** "Week 4: Tuesday and Sunday 45 min" changes two days that others tell each for itself. */
export function partDays(told: readonly Told[]): Told[] {
  const single = new Set(told.flatMap(({ day }) => (day?.weekdays.length === 1 ? day.weekdays : [])));
  return told.flatMap((one) => {
    const { day, weeks } = one;
    if (!day || !weeks || day.weekdays.length < 2 || !day.weekdays.every((weekday) => single.has(weekday)))
      return one;
    return day.weekdays.map((weekday) => ({ ...one, day: { ...day, weekdays: [weekday] } }));
  });
}
