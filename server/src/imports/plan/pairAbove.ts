/*
 * Joins exercises already told into supersets when a later line asks for pairs. It gathers the
 * entries by day, then changes them in place, two at a time.
 */
import { hasTag } from '../marks/MarkedLine.ts';
import { inGroup } from './inGroup.ts';
import { openGroup, readPauses } from './readGroup.ts';
import { isFollowedByWork, type Telling } from './Telling.ts';
import type { PlanLine } from './Told.ts';

const TWO_BY_TWO =
  /(?<!\p{L})(?:de\s+(?:dos|2)\s+en\s+(?:dos|2)|(?:por|en)\s+parejas|two\s+by\s+two|two\s+at\s+a\s+time|in\s+pairs|pair\s+(?:them|these)(?:\s+up)?)(?!\p{L})/iu;

/** "Do them two by two, 60 s in between" below a list does its exercises in pairs, as they stand there. */
export function pairAbove(now: Telling, line: PlanLine, index: number): boolean {
  // With an exercise of its own or work following it, the line isn't about the list above.
  if (!TWO_BY_TWO.test(line.text) || hasTag(line, 'exercise') || isFollowedByWork(now, index)) return false;
  const lists = new Map<object | undefined, (typeof now.last)[number][]>();
  for (const one of now.told) {
    // A line that stands apart speaks for all days, any other for the current day alone.
    if (one.is !== 'entries' || (!line.isApart && one.day !== now.day)) continue;
    const free = one.entries.filter(({ group }) => !group || group.type === 'SECTION');
    lists.set(one.day, [...(lists.get(one.day) ?? []), ...free]);
  }
  const { pauses: told } = readPauses(line, now.reading);
  // "60 s between them" is between the pairs.
  const pause = told.pause ?? told.between;
  // Five entries give Superset A from the first two and B from the next two, and the fifth stays
  // single.
  for (const list of lists.values())
    for (let at = 0; at + 1 < list.length; at += 2) {
      const pair = list.slice(at, at + 2);
      const name = `Superset ${String.fromCodePoint(65 + at / 2)}`;
      const group = {
        ...openGroup('SUPERSET', name, pair[0]?.exerciseData?.length),
        ...(pause && { pause }),
      };
      for (const entry of pair) Object.assign(entry, inGroup(entry, group));
    }
  // True only if some day had at least two free entries, and so at least one pair was made.
  return [...lists.values()].some(({ length }) => length > 1);
}
