import { hasTag } from '../../marks/MarkedLine.ts';
import { type Role, SETS, type Tag } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';
import type { Now } from './Now.ts';
import { isOfRests, readBehind, readRests } from './readRests.ts';

const NAMES: readonly Tag[] = ['exercise', 'number', 'day', 'week', 'title', 'turn'];

/** "90 s between sets" and "after each round" name nobody. */
const isOfAll = (line: PlanLine): boolean =>
  isOfRests(line) &&
  !hasTag(line, ...NAMES) &&
  readRests(line).every(({ names }) => names.every(({ text }) => readBehind(text)));

const hasSets = (line: PlanLine): boolean => hasTag(line, 'exercise') && hasTag(line, 'sets');

/** Where "rest 60 s" stands tells whom it is for: the exercise above, those that take turns, their list, or all. */
export function placeRest(now: Now, line: PlanLine): Role {
  const { next, last, above } = now;
  const [below] = next;
  // "C1/C2 are supersets, then rest 60 s. For A and B rest 2 min"
  if (line.role === 'part' && isOfRests(line) && hasTag(line, 'number') && hasTag(line, 'turn'))
    return 'rule';
  if (line.isFurther || !isOfAll(line)) return line.role;
  if (line.isApart && !next.some((one) => hasTag(one, 'exercise', ...SETS))) return 'rule';
  // Below "week 3: 5 rounds" it is for the exercises of all weeks.
  if (above?.role === 'week' && hasTag(above, 'rounds', ...SETS)) return 'rule';
  // "Sets: 3", "reps: 10" and "rest: 60 s"
  const isOfOne = above?.role === 'more' && hasTag(above, ...SETS);
  if (isOfOne || last.length === 0) return line.role;
  const areInTurn = last.at(-1)?.group !== undefined;
  // "Row 500 m", "rest 1 min", "ski 500 m"
  const isWithin = !line.isApart && below?.role === 'work' && !below.isApart;
  if (isWithin && !(areInTurn && hasTag(below, 'sets'))) return 'more';
  return areInTurn || (!line.isApart && next.some(hasSets)) ? 'part' : 'rule';
}
