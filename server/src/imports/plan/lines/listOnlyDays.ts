import { readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

const ONLY =
  /(?<!\p{L})(?:just|only|s[oó]lo|solamente)\s+(?:(?:do|with|on|the|your|el|las?|los|con|haces|haz|hacemos)\s+)*$/iu;

/** The weekdays that are left in "then an easy week with just the Saturday ride". */
export function listOnlyDays({ text, marks }: PlanLine): number[] {
  const days = marks.filter(({ tag }) => tag === 'day');
  return ONLY.test(text.slice(0, days[0]?.start ?? 0)) ? days.flatMap((day) => readWeekdays(day.text)) : [];
}
