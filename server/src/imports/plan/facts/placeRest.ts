import { hasTag } from '../../marks/MarkedLine.ts';
import { type Role, SETS, type Tag } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';
import { listAbove, type Now } from './Now.ts';
import { isOfRests, readBehind, readRests } from './readRests.ts';

const isWork = (line: PlanLine): boolean => hasTag(line, 'exercise', ...SETS);

const NAMES: readonly Tag[] = ['exercise', 'number', 'day', 'week', 'title', 'turn'];

/** "90 s between sets" and "after each round" name nobody. */
const isOfAll = (line: PlanLine): boolean =>
  isOfRests(line) &&
  !hasTag(line, ...NAMES) &&
  readRests(line).every(({ names }) => names.every(({ text }) => readBehind(text)));

const hasSets = (line: PlanLine): boolean => hasTag(line, 'exercise') && hasTag(line, 'sets');

/** Where "rest 60 s" stands tells whom it is for: the exercise above, those that take turns, their list, or all. */
export function placeRest(now: Now, line: PlanLine): Role {
  const { next, last, group, above } = now;
  const [below] = next;
  // "C1/C2 are supersets, then rest 60 s. For A and B rest 2 min" below all days
  const isOfCodes = isOfRests(line) && hasTag(line, 'number') && hasTag(line, 'turn');
  if (isOfCodes && line.role === 'part' && line.isApart && !next.some(({ role }) => role === 'work'))
    return 'rule';
  if (line.isFurther || !isOfAll(line)) return line.role;
  if (line.isApart && !next.some(isWork)) return 'rule';
  // Below "week 3: 5 rounds" it is for the exercises of all weeks.
  const areToldElsewhere =
    above?.role === 'week' && !hasTag(above, 'exercise') && hasTag(above, 'rounds', ...SETS);
  if (areToldElsewhere && (!below || !isWork(below) || below.role === 'day')) return 'rule';
  // "Sets: 3", "reps: 10" and "rest: 60 s"
  const isOfOne = above?.role === 'more' && hasTag(above, ...SETS);
  if (isOfOne || listAbove(now).length === 0 || last.length === 0) return line.role;
  const isWithin = !line.isApart && below?.role === 'work' && !below.isApart && isWork(below);
  const areInTurn = last.at(-1)?.group !== undefined;
  // "Row 500 m", "rest 1 min", "ski 500 m"
  if (isWithin && (!areInTurn || (group && !hasTag(below, 'sets')))) return 'more';
  return areInTurn || (!line.isApart && next.some(hasSets)) ? 'part' : 'rule';
}

/** "Rest 90 s" below what is done on Mondays is for these, if another day of the week has sets as well. */
export function isOfDayAbove(now: Now, line: PlanLine): boolean {
  const end = now.next.findIndex(({ role }) => role === 'week');
  const below = now.next.slice(0, end < 0 ? undefined : end);
  const day = below.findIndex(({ role }) => role === 'day');
  return isOfAll(line) && listAbove(now).length > 0 && day >= 0 && below.slice(day).some(hasSets);
}
