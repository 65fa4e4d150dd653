import { readDayHeader, readWeekHeader } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS, isRule } from '../lines/planLines.ts';

/** Stands before a line that holds for all days, and was read before them. */
export const READ_AHEAD = '\u2060';

const LONGEST_LINE = 1000;

/** Whether all of these days come further down, and no exercise before them. */
export function areNamedBelow(weekdays: readonly number[], below: readonly string[]): boolean {
  const lines = below.map((line) => cleanLine(line.slice(0, LONGEST_LINE)));
  const days = lines.map((line) => readDayHeader(line)?.weekdays ?? []);
  const first = days.findIndex(({ length }) => length > 0);
  const isWorkBefore = lines.slice(0, first).some((line) => HAS_SETS.test(line) && !isRule(line));
  const named = new Set(days.flat());
  return first >= 0 && !isWorkBefore && weekdays.every((day) => named.has(day));
}

/** Whether the day's exercises stand above. */
export function isEnd(below: readonly string[]): boolean {
  const next = below.find((line) => line.trim())?.slice(0, LONGEST_LINE) ?? READ_AHEAD;
  return (
    next.startsWith(READ_AHEAD) || Boolean(readWeekHeader(cleanLine(next)) ?? readDayHeader(cleanLine(next)))
  );
}
