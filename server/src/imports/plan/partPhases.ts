/*
 * Splits a line about the first weeks at its "then" into two rules. The week mark gives the last
 * week of the first phase, from which the name of the second is worked out, and inWeek puts that
 * name on the text behind the cut. sayLike first lends a bare number there the meaning of the mark
 * before the cut.
 */
import { cutLine } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { readWeeks } from './heads.ts';
import { inWeek } from './partHeads.ts';
import type { PlanLine } from './Told.ts';

const FIRST = /(?<!\p{L})(?:first|primer[oa]s?)(?!\p{L})/iu;
const THEN =
  /(?:[,;.]\s*|\s)(?:(?:and|but|y|pero)\s+)?(?:then|after\s+that|afterwards|luego|despu[eé]s)(?!\p{L}|\s+(?:of|de|del)(?!\p{L}))\W*/iu;
/** "For another 3 weeks" */
const MORE =
  /,?\s*(?:(?:for|durante)\s+)?(?:(?:another|otr[ao]s)\s+(\S+)(?:\s+(?:weeks|semanas))?|(\S+)\s+(?:more\s+weeks|semanas\s+m[aá]s))\W*$/iu;

const WEEKS_A_MONTH = 4;

/** "The first 3 weeks without weights, then with 6 kg for another 3" tells two things of weeks that follow each other. */
export function partPhases(line: PlanLine): PlanLine[] {
  const week = line.marks.find(({ tag }) => tag === 'week');
  if (!week || !['rule', 'week', 'part'].includes(line.role) || !FIRST.test(week.text)) return [line];
  const isInMonths = /(?<!\p{L})(?:months?|mes(?:es)?)(?!\p{L})/iu.test(week.text);
  // "The first 2 months" counts as 8 weeks, as a month is taken as four.
  const last = (readWeeks(week.text)?.(1).at(-1) ?? 0) * (isInMonths ? WEEKS_A_MONTH : 1);
  const then = THEN.exec(line.text.slice(week.end));
  if (!then || last === 0) return [line];
  // THEN ran on the text behind the week mark, so its index has to be moved by week.end.
  const cut = week.end + then.index;
  const start = cut + then[0].length;
  const [more = '', count, other] = MORE.exec(line.text.slice(start)) ?? [];
  const [further] = listNumbers(count ?? other ?? '');
  const behind = cutLine(line, start, further ? line.text.length - more.length : undefined);
  // This also holds when nothing behind "then" is marked, as every() is true of an empty list.
  if (behind.marks.every(({ tag }) => tag === 'often') || behind.marks.some(({ tag }) => tag === 'week'))
    return [line];
  const isSpanish = /semana/i.test(week.text);
  // After 3 weeks, "another 3" gives "Weeks 4-6"; with no length told, the second phase is open:
  // "From week 4 on".
  const name = further
    ? `${isSpanish ? 'Semanas' : 'Weeks'} ${last + 1}-${last + further}`
    : isSpanish
      ? `Desde la semana ${last + 1}`
      : `From week ${last + 1} on`;
  const before = cutLine(line, 0, cut);
  return [
    { ...before, role: 'rule' },
    {
      ...inWeek({ ...behind, marks: sayLike(behind.marks, before.marks) }, name),
      role: 'rule',
      isApart: false,
    },
  ];
}

/** "First 2 rounds, then 3" means rounds both times. */
function sayLike(marks: readonly Mark[], before: readonly Mark[]): readonly Mark[] {
  const [first, ...others] = marks;
  const [model, ...more] = before.filter(({ tag }) => tag !== 'week' && tag !== 'of');
  if (
    !first ||
    !model ||
    others.length + more.length > 0 ||
    !(['reps', 'step'].includes(first.tag) || /^\d$/.test(first.text))
  )
    return marks;
  // With "2 rounds" as the model, a bare "3" becomes "3 rounds" and takes its tag, while start and
  // end still span the bare number.
  const text = /^\d+$/.test(first.text) ? inDigits(model.text).replace(/\d+/, first.text) : first.text;
  return [{ ...first, tag: model.tag, text }];
}
