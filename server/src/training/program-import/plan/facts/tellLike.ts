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
  const names = line.marks.filter(({ tag, end }) => tag === 'exercise' && end <= (found?.index ?? 0));
  if (!found || names.length !== 1) return false;
  addWork(now, { ...line, marks: names }, placeOf(now), line);
  for (const entry of now.last) entry.like = found[1] ?? '';
  return true;
}
