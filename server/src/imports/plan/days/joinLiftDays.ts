import { isCalled } from '../../names/isCalled.ts';
import type { PlanWeek } from '../PlanDay.ts';

/** "Bench day: rows 5x10" is done on the day that begins with the bench press. */
export function joinLiftDays(week: PlanWeek) {
  for (const day of week.days) {
    const [, lift] = /^(.+?)\s+day$/i.exec(day.head.title) ?? [];
    const own = week.days.find(
      ({ entries: [first] }) => lift !== undefined && isCalled(first?.exerciseName ?? '', lift),
    );
    if (!own || own === day) continue;
    own.entries.push(...day.entries);
    week.days = week.days.filter((one) => one !== day);
  }
}
