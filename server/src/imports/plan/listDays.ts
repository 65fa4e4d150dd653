/*
 * Gives each number in a shared day heading its own heading and its own copy of the work below,
 * and puts numbered days in order. listDays goes by the roles of the lines, while sortDays changes
 * the given array in place.
 */
import { listNumbers } from '../values/numbers.ts';
import type { PlanDay } from './PlanDay.ts';
import type { PlanLine } from './Told.ts';

const LISTED = /^\W*(days?|d[ií]as?|sessions?|sesi[oó]n(?:es)?)\s+(\d(?:\s*(?:\/|,|&|\+|and|y)\s*\d)+)\W*$/iu;

/** "Day 1/3/5" above a list of exercises does these on three days. */
export function listDays(lines: readonly PlanLine[]): PlanLine[] {
  const done: PlanLine[] = [];
  for (const [index, line] of lines.entries()) {
    const mark = line.marks.find(({ tag, text }) => tag === 'day' && LISTED.test(text));
    const [, name = '', numbers = ''] = (line.role === 'day' && mark && LISTED.exec(mark.text)) || [];
    // Work belongs to the heading up to the first line of another role, or up to the end.
    const end = lines.findIndex(({ role }, at) => at > index && !['work', 'more', 'part'].includes(role));
    const below = lines.slice(index + 1, end < 0 ? undefined : end);
    const days = listNumbers(numbers).map((number): PlanLine => {
      const text = `${name.replace(/(?:es|s)$/i, '')} ${number}`;
      return { ...line, marks: line.marks.map((one) => (one === mark ? { ...one, text } : one)) };
    });
    if (days.length === 0) done.push(line);
    // What is done on the last of them follows.
    else done.push(...days.flatMap((day, place) => (place < days.length - 1 ? [day, ...below] : day)));
  }
  return done;
}

/** "Day 1/3" and "day 2" in their order. */
export function sortDays(days: PlanDay[]) {
  // A name that doesn't end in a lone digit, such as "Day 12", gives 0, and a single 0 leaves all
  // days unsorted.
  const numberOf = ({ head }: PlanDay) => Number(/^\D+\s(\d)$/.exec(head.name)?.[1] ?? 0);
  if (days.every(numberOf)) days.sort((one, other) => numberOf(one) - numberOf(other));
}
