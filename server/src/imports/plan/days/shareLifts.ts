import { isCalled } from '../../names/isCalled.ts';
import { toUsualName } from '../../names/usualNames.ts';
import type { PlanWeek } from '../PlanDay.ts';
import type { PlanEntry } from '../Told.ts';

/** "Deads" are deadlifts. */
export const isLift = (name: string, called: string) => isCalled(name, toUsualName(called) ?? called);

/** "Squat Monday, bench Wednesday" parts also what all days of a week have. */
export function keepOn(week: PlanWeek, title: string, weekdays: readonly number[]) {
  const isOwn = ({ exerciseName }: PlanEntry) => isLift(exerciseName ?? '', title);
  const held = week.days.filter(({ entries }) => entries.some(isOwn));
  if (!weekdays.every((place) => held.some(({ weekday }) => weekday === place))) return;
  for (const day of held)
    if (!weekdays.includes(day.weekday ?? 0)) day.entries = day.entries.filter((entry) => !isOwn(entry));
}

const BEHIND_LIFT = /^\W*(?:after|tras|despu[eé]s\s+de)\s+(?:the\s+|las?\s+|el\s+)?(\p{L}[\p{L} ]*?)\s*:/iu;
const OF_ALL =
  /^[^:]*(?:accessor|assistance|accesorios|asistencia|after\s+the\s+(?:main|big)|(?:every|each)\s+(?:session|day|workout)|cada\s+(?:sesi[oó]n|d[ií]a))[^:]*:/iu;

/** "After squats: leg press" is done on the day of the squats, and "every session: dips" on each of them. */
export function shareLeft(week: PlanWeek) {
  const placed = week.days.filter(({ weekday, entries }) => weekday && entries.length > 0);
  for (const from of week.days.filter(({ weekday }) => !weekday)) {
    for (const entry of from.entries) {
      const [, lift] = BEHIND_LIFT.exec(entry.line.text) ?? [];
      const days = placed.filter(({ entries }) =>
        lift
          ? entries.some(({ exerciseName }) => isLift(exerciseName ?? '', lift))
          : OF_ALL.test(entry.line.text),
      );
      if (days.length === 0) continue;
      for (const day of days) day.entries.push(structuredClone(entry));
      from.entries = from.entries.filter((one) => one !== entry);
    }
  }
}
