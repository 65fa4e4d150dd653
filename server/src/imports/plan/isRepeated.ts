/*
 * Tells whether a line holds nothing but a count for repeating what stands above it. "Repeat"
 * needs more than one entry in what was told last, while a bare "x8" needs more than one
 * single-set entry at the end of the same day and weeks.
 */
import { hasTag } from '../marks/MarkedLine.ts';
import { AIMS } from '../marks/tags.ts';
import type { Telling } from './Telling.ts';
import type { PlanEntry, PlanLine } from './Told.ts';

/** "Run 1 min, walk 2 min", and then "repeat 8 times" or "x8" */
export const isRepeated = (now: Telling, { role, text, marks }: PlanLine): boolean =>
  ['work', 'more'].includes(role) &&
  marks.length === 1 &&
  marks.every(({ tag }) => ['reps', 'sets', 'rounds'].includes(tag)) &&
  (/^\W*(?:repeat|repite|repetir)(?!\p{L})/iu.test(text)
    ? now.last.length > 1
    : /^\W*(?:x\s*\d+|\d+\s*x)\W*$/i.test(text) && listOnce(now).length > 1);

/** What stands last with one set each. */
function listOnce({ told, day, weeks }: Telling): PlanEntry[] {
  const held = told.flatMap((one) =>
    one.is === 'entries' && one.day === day && one.weeks === weeks ? one.entries : [],
  );
  const isOnce = ({ exerciseData, line }: PlanEntry) => exerciseData?.length === 1 && hasTag(line, ...AIMS);
  // With 3, 1 and 1 sets the last two remain, if both carry an aim. Where all are done once, the
  // index is -1 and the whole list stays.
  return held.slice(held.findLastIndex((entry) => !isOnce(entry)) + 1);
}
