/*
 * Gives sessions without a weekday the days that a single other line names, pairing them in the
 * order in which both are first mentioned. Nothing changes unless there are at least two sessions
 * and exactly as many different weekdays.
 */
import { readDayHeader, WEEKDAY, WEEKDAY_NAMES } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS } from '../lines/planLines.ts';
import { READ_AHEAD } from './whatFollows.ts';

const ONE_WEEKDAY = new RegExp(String.raw`(?<!\p{L})${WEEKDAY}(?!\p{L})`, 'giu');

export const listWeekdays = (line: string): number[] =>
  [...line.matchAll(ONE_WEEKDAY)].flatMap(([day]) => readDayHeader(day)?.weekdays ?? []);

/** Where "Mondays and Fridays work best" stands above "Session 1" and "Session 2", the first is done on Mondays. */
export function placeDays(lines: readonly string[]): readonly string[] {
  const clean = lines.map(cleanLine);
  const heads = clean.map((line) => {
    const { weekdays = [], name = '', rest = '' } = readDayHeader(line) ?? {};
    return weekdays.length === 0 && /\s(?:\d|[a-f])$/i.test(name)
      ? { name: name.toLowerCase(), rest }
      : undefined;
  });
  // "Session 1" of a second week counts once here, and so gets the same weekday as in the first.
  const names = [...new Set(heads.flatMap((head) => head?.name ?? []))];
  const days = clean.map((line, index) => (heads[index] ? [] : listWeekdays(line)));
  const said = days.findIndex(({ length }) => length > 0);
  // Where no line names a weekday, said is -1 and this is empty, which fails the comparison of
  // lengths below.
  const weekdays = [...new Set(days[said])];
  const isOther = days.some(({ length }, index) => length > 0 && index !== said);
  if (names.length < 2 || weekdays.length !== names.length || isOther || HAS_SETS.test(clean[said] ?? ''))
    return lines;
  return lines.flatMap((line, index) => {
    if (index === said) return READ_AHEAD + line;
    const head = heads[index];
    if (!head) return line;
    const day = WEEKDAY_NAMES[(weekdays[names.indexOf(head.name)] ?? 1) - 1];
    // Work behind the header takes the place of the session's name. Without sets there, the whole
    // header becomes the title.
    return `${day}: ${HAS_SETS.test(head.rest) ? head.rest : clean[index]}`;
  });
}
