import { toCount } from './numbersInWords.ts';
import { readLength, readWeekHeader } from './planHeaders.ts';
import { cleanLine } from './planLines.ts';

const DELOAD = String.raw`(?:de-?load|descarga)`;
const WEEKS = '(?:weeks?|semanas?)';
const TIMES = String.raw`(\p{L}+|\d)(?:st|nd|rd|th|[ªº])?`;
/** "Deload in week 5 (half the sets)" */
const IN_WEEK = new RegExp(
  String.raw`^${DELOAD}\s+(?:(?:in|on|en)\s+)?(?:(?:the|la)\s+)?${WEEKS}\s+(\d{1,2}(?:\s*(?:,|&|and|y)\s*\d{1,2})*)\W*(.*)$`,
  'iu',
);
/** "Take week 4 easy: half the distance" */
const EASY =
  /^(?:(?:take|make|keep|haz)\s+)?(?:la\s+)?(?:week|semana)\s+(\d{1,2})\s+(?:an?\s+)?(?:easy|easier|light(?:er)?|suave|ligera)(?!\p{L})\W*(.*)$/iu;
/** "Deload every 4th week" and "every fourth week is a deload" */
const EACH_SO_MANY = new RegExp(
  String.raw`^(?:\p{L}+\s+)?(?:an?\s+|una\s+)?${DELOAD}\s+(?:${WEEKS}\s+)?(?:every|each|cada)\s+${TIMES}\s+${WEEKS}\W*(.*)$|^(?:every|each|cada)\s+${TIMES}\s+${WEEKS}\s+(?:(?:is|es|take|haz)\s+)?(?:an?\s+|una\s+|de\s+)?${DELOAD}\W*(.*)$`,
  'iu',
);

/** What comes after an easier week goes on from before it. */
export const GOES_ON = /^(?:go on|continue|carry on|back to normal|contin[uú]a|sigue)\b/i;

/** Writes "Deload every 4th week" of a plan for 8 weeks as these weeks, and those in between. */
export function writeDeloads(lines: readonly string[]): readonly string[] {
  const clean = lines.map(cleanLine);
  const said = clean.findIndex((line) => [IN_WEEK, EASY, EACH_SO_MANY].some((one) => one.test(line)));
  if (said < 0 || clean.some((line, index) => index !== said && readWeekHeader(line))) return lines;
  const length =
    clean.flatMap((line, index) => (index === said ? [] : (readLength(line)?.low ?? []))).at(0) ?? 0;
  const [, list = '', behind = ''] = IN_WEEK.exec(clean[said] ?? '') ?? EASY.exec(clean[said] ?? '') ?? [];
  const [, first, how, second, more] = EACH_SO_MANY.exec(clean[said] ?? '') ?? [];
  const every = toCount(first ?? second);
  const weeks = list
    ? (list.match(/\d+/g) ?? []).map(Number)
    : Array.from(
        { length: every > 1 ? Math.floor(length / every) : 0 },
        (_none, index) => (index + 1) * every,
      );
  if (weeks.length === 0) return lines;
  const written = weeks.flatMap((week, index) => {
    const next = (weeks[index + 1] ?? length + 1) - 1;
    return [
      `Week ${week}: deload ${(behind || (how ?? more ?? '')).replaceAll(/[().]/g, '')}`.trim(),
      ...(next > week ? [`Week ${week + 1}-${next}: go on`] : []),
    ];
  });
  return [...lines.filter((_line, index) => index !== said), '', ...written];
}
