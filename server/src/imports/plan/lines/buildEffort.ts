/*
 * Spreads one line about effort that rises from week 1 to a later week over a line for each week,
 * in even steps rounded to halves. A line that doesn't fit comes back alone in the list.
 */
import type { Mark } from '../../marks/tags.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import type { PlanLine } from '../Told.ts';

const OF_WEEK = /(?:(?:in|by|at|for|en|para)\s+)?(?:la\s+)?(?:we?e?k|semana)\s+(\d{1,2})(?!\d|\s*-)/giu;
const OF_TEN = /\s*(?:\/|out\s+of|sobre)\s*10(?!\d)/giu;
const BUILT = /(?<!\p{L})(?:by|build\p{L}*|rising|ris(?:e|es)|up\s+to|sub\p{L}+|hasta)(?!\p{L})/iu;
const EFFORT = /(?<!\p{L})(?:rpe|effort|esfuerzo)(?!\p{L})|\d\s*(?:\/|out\s+of|sobre)\s*10(?!\d)/iu;

/** "RPE 7 in week 1 and 9 by week 4" as a line for each of the weeks. */
export function buildEffort(line: PlanLine): PlanLine[] {
  const said = inDigits(line.text);
  const [first, last, ...others] = [...said.matchAll(OF_WEEK)].map(([, week]) => Number(week));
  const isBuilt = first === 1 && last !== undefined && last > 2 && others.length === 0;
  if (!['rule', 'week'].includes(line.role) || !isBuilt || !BUILT.test(said) || !EFFORT.test(said))
    return [line];
  // Week numbers and "out of 10" are cut first, so that 7 and 9 are left of "RPE 7 in week 1 and 9
  // by week 4". A third number is only held against the limit of 10.
  const [from = 0, to = 0, high = to, ...further] = listNumbers(
    said.replaceAll(OF_WEEK, ' ').replaceAll(OF_TEN, ' '),
  );
  if (from < 1 || to <= from || high > 10 || further.length > 0) return [line];
  return Array.from({ length: last }, (_none, index) => {
    // Doubling before rounding keeps halves: 7 to 9 over 4 weeks gives 7, 7.5, 8.5 and 9.
    const effort = Math.round(2 * (from + ((to - from) * index) / (last - 1))) / 2;
    const parts: [Mark['tag'], string][] = [
      ['week', `Week ${index + 1}`],
      ['effort', `RPE ${effort}`],
    ];
    const text = parts.map(([, part]) => part).join(': ');
    // Marks are placed in the new text, not in the written one.
    const marks = parts.map(([tag, part]): Mark => {
      const start = text.indexOf(part);
      return { tag, text: part, start, end: start + part.length };
    });
    return { ...line, role: 'week', text, marks, isApart: line.isApart && index === 0 };
  });
}
