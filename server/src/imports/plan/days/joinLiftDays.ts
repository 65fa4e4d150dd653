import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import { isLift } from './shareLifts.ts';

/** "Bench day: rows 5x10" is done on the day that begins with the bench press. */
export function joinLiftDays(week: PlanWeek) {
  for (const day of week.days) {
    const [, lift] = /^(?!(?:back|barbell)\s+day$)(.+?)\s+day$/i.exec(day.head.title) ?? [];
    const isOfLift = ({ entries: [first] }: PlanDay) =>
      lift !== undefined && isLift(first?.exerciseName ?? '', lift);
    const own = isOfLift(day) ? day : week.days.find(isOfLift);
    if (!own || own === day) continue;
    own.entries.push(...day.entries);
    week.days = week.days.filter((one) => one !== day);
  }
}
