/*
 * Splits a line that gives one exercise in two ways into two exercise marks, each with the shared
 * name and its own way. It needs an exercise, sets and reps mark in direct succession, and a
 * "with" phrase on both sides of those numbers; otherwise the line comes back unchanged.
 */
import type { Mark } from '../../../marks/tags.ts';
import { isWithinDay } from '../../../values/readOften.ts';
import type { PlanLine } from '../../Fact.ts';

const WAY = String.raw`(?:with|con)\s+[\p{L}\s]+?`;
const AHEAD = new RegExp(String.raw`^(.+?)\s+(${WAY})\s*(?:,|(?:,\s*)?(?:and|then|y|luego))\s*$`, 'iu');
const BEHIND = new RegExp(String.raw`^\s+(${WAY})\s*(?=[,.;]|$)`, 'iu');

/** "3x15 heel drops with a straight knee and 3x15 with a bent knee" are two exercises. */
export function nameTwoWays(line: PlanLine): PlanLine {
  const at = line.marks.findIndex(({ tag }) => tag === 'exercise');
  const [name, sets, reps] = line.marks.slice(at);
  // Without an exercise, at is -1 and the slice above would begin at the last mark, so at is
  // tested as well.
  if (at < 0 || !name || sets?.tag !== 'sets' || reps?.tag !== 'reps') return line;
  const [, called = '', one = ''] = AHEAD.exec(line.text.slice(name.start, sets.start)) ?? [];
  const [said = '', other = ''] = BEHIND.exec(line.text.slice(reps.end)) ?? [];
  if (!one || !other) return line;
  const end = reps.end + said.length;
  // The text is put together, "heel drops" plus "with a bent knee", while start and end cover only
  // the second way.
  const second: Mark = { tag: 'exercise', text: `${called} ${other}`, start: end - other.length, end };
  const first: Mark = { ...name, text: `${called} ${one}`, end: name.start + called.length + one.length + 1 };
  // Marks that begin inside the second way are dropped, as its name now holds those words.
  const others = line.marks.slice(at + 3).filter(({ start }) => start >= end);
  return {
    ...line,
    role: 'work',
    marks: [
      ...line.marks.slice(0, at),
      first,
      sets,
      reps,
      // "Twice a day" is said of both.
      ...others.flatMap((mark) =>
        mark.tag === 'often' && isWithinDay(mark.text) ? { ...mark, start: reps.end, end: reps.end } : [],
      ),
      second,
      ...others,
    ],
  };
}
