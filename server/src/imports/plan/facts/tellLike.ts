import { hasTag } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import type { PlanLine } from '../Fact.ts';
import { addWork } from './addWork.ts';
import { type Now, placeOf } from './Now.ts';

const WHAT = String.raw`(?:sets|reps|percentages|scheme|series|repeticiones|porcentajes|esquema)`;
const AS = new RegExp(
  String.raw`(?<!\p{L})(?:same|mism[oa]s?)\s+${WHAT}(?:\W+(?:(?:and|y)\s+)?${WHAT})*\s+(?:as|que)\s+(?:(?:for|on|in|the|en|el|la)\s+)*(\p{L}[\p{L}\s-]*?)\W*$`,
  'iu',
);

/** "Squat: same sets and percentages as bench" */
export function tellLike(now: Now, line: PlanLine): boolean {
  const found = AS.exec(line.text);
  const [, like = ''] = found ?? [];
  const names = line.marks.filter(({ tag, end }) => tag === 'exercise' && end <= (found?.index ?? 0));
  const isOfTime =
    readWeekdays(like).length > 0 ||
    /(?<!\p{L})(?:weeks?|days?|semanas?|d[ií]as?|last|above)(?!\p{L})/iu.test(like);
  if (names.length !== 1 || isOfTime || hasTag(line, ...SETS)) return false;
  addWork(now, { ...line, marks: names }, placeOf(now), line);
  for (const entry of now.last) entry.like = like;
  return true;
}
