import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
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

const JUST_SAME = /:\s*(?:(?:the\s+)?same|igual|lo\s+mismo|[ií]dem)\W*$/iu;

/** "Squat: same sets and percentages as bench" */
export function tellLike(now: Now, line: PlanLine): boolean {
  // "Bench: the same" below "squat: week 1 4x6, week 2 4x5"
  const [above] = now.above && hasTag(now.above, 'week') ? listTexts(now.above, 'exercise') : [];
  const found = (above && JUST_SAME.exec(line.text)) || AS.exec(line.text);
  const like = found?.[1] ?? above ?? '';
  const names = line.marks.filter(({ tag, end }) => tag === 'exercise' && end <= (found?.index ?? 0));
  const isOfTime =
    readWeekdays(like).length > 0 ||
    /(?<!\p{L})(?:weeks?|days?|semanas?|d[ií]as?|last|above)(?!\p{L})/iu.test(like);
  if (names.length !== 1 || isOfTime || hasTag(line, ...SETS)) return false;
  addWork(now, { ...line, marks: names }, placeOf(now), line);
  for (const entry of now.last) entry.like = like;
  return true;
}
