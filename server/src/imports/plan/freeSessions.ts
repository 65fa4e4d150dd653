import type { DayHead, Told } from './Told.ts';

/** "Week A: Mon push, Thu legs. Week B: Mon legs, Thu push", and below it what push and legs are in all weeks. */
export function freeSessions(told: readonly Told[]) {
  const placed = new Map<string, Set<string>>();
  for (const { day, weeks } of told)
    if (day && day.weekdays.length > 0 && day.title && weeks) {
      const title = day.title.toLowerCase();
      placed.set(title, (placed.get(title) ?? new Set()).add(weeks(MOST).join()));
    }
  const isOfAll = ({ weekdays, title }: DayHead) =>
    weekdays.length === 0 && (placed.get(title.toLowerCase())?.size ?? 0) > 1;
  for (const one of told) if (one.day && isOfAll(one.day)) one.weeks = undefined;
}

const MOST = 12;
