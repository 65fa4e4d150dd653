/*
 * Tells a lift whose sets differ from week to week: the lift is added once, and the pieces of the
 * line that follow become sets or changes for their weeks. Both functions tie those sets to the
 * lift by the text of its entry's line, so the lift has to be found or added before them.
 */
import { cutLine, hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { isRestDay, readWeeks } from '../heads.ts';
import { partByWeek } from '../lines/partHeads.ts';
import type { PlanEntry, PlanLine } from '../Told.ts';
import { openDay } from './openDay.ts';
import { leaveOut } from './tellLeftOut.ts';
import { addWork } from './tellWork.ts';
import type { Telling } from './Telling.ts';

export function tellLiftByWeek(now: Telling, line: PlanLine) {
  const heads = line.marks.filter(({ tag }) => tag === 'week');
  const lift = cutLine(line, 0, heads[0]?.start);
  if (hasTag(lift, 'day')) openDay(now, onlyTags(lift, 'day'));
  const [name = ''] = listTexts(line, 'exercise');
  const isNamed = (entry: PlanEntry) =>
    listTexts(entry.line, 'exercise').some((text) => text.toLowerCase() === name.toLowerCase());
  // "Intervals: week 1 4x400 m, week 2 6x400 m" may stand below all days.
  const known = now.told
    .flatMap((one) => (one.is === 'entries' && line.role === 'more' ? one.entries : []))
    .find(isNamed);
  // addWork comes before now.last is read, since that is where the new entries are taken from.
  if (!known) addWork(now, lift);
  const told = known ? [known] : now.last;
  for (const entry of told) entry.isMain = true;
  const of = told.map((entry) => entry.line.text);
  for (const [index, { start, text }] of heads.entries()) {
    // A piece runs from its week head to the next one: "week 1 4x400 m, week 2 6x400 m" is cut
    // before "week 2". For a lift found above, the day stays open, as the current one need not be
    // its own.
    const own = cutLine(line, start, heads[index + 1]?.start);
    const at = { weeks: readWeeks(text, index), day: known ? undefined : now.day };
    // "W4 off"
    if (own.marks.length === 1 && isRestDay(own.text.replace(/[\s,;.]+$/, '')))
      now.told.push({ ...at, is: 'change', line: leaveOut(onlyTags(line, 'exercise')) });
    else now.told.push({ ...at, is: 'sets', line: withoutTags(own, 'week'), of });
  }
  // Otherwise a later line of bare sets would be told of exercises still open from before.
  now.open = [];
}

/**
 * Here the weeks have no heads to read, so the place counts: the first piece behind the lift is
 * week 1, the second week 2.
 */
export function tellOverWeeks(now: Telling, line: PlanLine) {
  const [lift = line, ...each] = partByWeek(line);
  addWork(now, lift);
  const of = now.last.map((entry) => entry.line.text);
  for (const [index, own] of each.entries())
    now.told.push({ weeks: () => [index + 1], day: now.day, is: 'sets', line: own, of });
}
