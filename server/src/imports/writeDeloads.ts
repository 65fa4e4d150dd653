import { toCount } from './numbersInWords.ts';
import { partRules } from './partRules.ts';
import { readLength, readWeekHeader } from './planHeaders.ts';
import { cleanLine, HAS_SETS, isRule } from './planLines.ts';

const DELOAD = String.raw`(?:de-?load|descarga)`;
const WEEKS = '(?:weeks?|semanas?)';
const TIMES = String.raw`(\p{L}+|\d)(?:st|nd|rd|th|[ªº])?`;
/** "-10%" keeps its sign. */
const GAP = String.raw`(?:[^\p{L}\d+-]|-(?!\d))*`;
/** "Deload in week 5 (half the sets)" */
const IN_WEEK = new RegExp(
  String.raw`^(?:(?:(?:take|have|do|add|haz)\s+)?(?:an?|una)\s+)?${DELOAD}\s+(?:(?:in|on|en)\s+)?(?:(?:the|la)\s+)?${WEEKS}\s+(\d{1,2}(?:\s*(?:,|&|and|y)\s*\d{1,2})*)${GAP}(.*)$`,
  'iu',
);
/** "Week 4 is a deload (half the sets)" and "la última semana de descarga" */
const WEEK_FIRST = new RegExp(
  String.raw`^(?:(?:the|la)\s+)?(?:(?:week|wk|semana)\s*(\d{1,2})|(last|final|[uú]ltima)(?:\s+(?:week|one|semana))?)(?!\p{L})\W*(?:(?:is|as|es|will\s+be|ser[aá])\s+)?(?:(?:an?|una|de|the|la)\s+)*${DELOAD}(?:\s+(?:week|semana))?(?!\p{L})${GAP}(.*)$`,
  'iu',
);
/** "Deload in the last week" */
const IN_LAST = new RegExp(
  String.raw`^(?:an?\s+|una\s+)?${DELOAD}\s+(?:(?:in|on|en)\s+)?(?:(?:the|la)\s+)?(last|final|[uú]ltima)\s+(?:week|semana)(?!\p{L})${GAP}(.*)$`,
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
export function writeDeloads(written: readonly string[]): readonly string[] {
  const lines = written.flatMap(partRules);
  const clean = lines.map(cleanLine);
  const lengthBeside = (said: number) =>
    clean.flatMap((line, index) => (index === said ? [] : (readLength(line)?.low ?? []))).at(0) ?? 0;
  const isSaid = (line: string, index: number) =>
    [IN_WEEK, EASY, EACH_SO_MANY].some((one) => one.test(line)) ||
    (IN_LAST.test(line) && lengthBeside(index) > 0) ||
    (WEEK_FIRST.test(line) && isOutOfPlace(clean, index, lengthBeside(index)));
  const said = clean.findIndex(isSaid);
  const line = clean[said];
  if (line === undefined || clean.some((one, index) => index !== said && readWeekHeader(one))) return lines;
  const length = lengthBeside(said);
  const [, list = '', behind = ''] = IN_WEEK.exec(line) ?? EASY.exec(line) ?? [];
  const [, number, last = IN_LAST.exec(line)?.[1], half = IN_LAST.exec(line)?.[2]] =
    WEEK_FIRST.exec(line) ?? [];
  const [, first, how, second, more] = EACH_SO_MANY.exec(line) ?? [];
  const every = toCount(first ?? second);
  const single = last ? length : Number(number);
  const weeks = list
    ? (list.match(/\d+/g) ?? []).map(Number)
    : single
      ? [single]
      : Array.from(
          { length: every > 1 ? Math.floor(length / every) : 0 },
          (_none, index) => (index + 1) * every,
        );
  if (weeks.length === 0) return lines;
  const manner = (behind || (half ?? how ?? more ?? '')).replaceAll(/[()]|\.(?!\d)/g, '');
  const easier = weeks.flatMap((week, index) => {
    const next = (weeks[index + 1] ?? length + 1) - 1;
    return [
      `Week ${week}: ${/descarga/i.test(line) ? 'descarga' : 'deload'} ${manner}`.trim(),
      ...(next > week ? [`Week ${week + 1}-${next}: go on`] : []),
    ];
  });
  return [...lines.filter((_line, index) => index !== said), '', ...easier];
}

/** "Week 4 is a deload" stands above all exercises, or further weeks come after it. */
function isOutOfPlace(lines: readonly string[], said: number, length: number): boolean {
  const work = lines.flatMap((line, index) =>
    index !== said && HAS_SETS.test(line) && !isRule(line) ? [index] : [],
  );
  const line = lines[said] ?? '';
  const number = Number(WEEK_FIRST.exec(line)?.[1] ?? length);
  if (!number || work.length === 0) return false;
  // "The last one is a deload", "Week 4 is a deload"
  if (!readWeekHeader(line) || /^(?:is|as|es|will)\b/i.test(readWeekHeader(line)?.rest ?? '')) return true;
  return work.every((index) => index > said) || (number < length && work.every((index) => index < said));
}

/** "Week 4: deload" */
export const isEasierWeek = (line: string): boolean =>
  /^(?:de-?load|descarga)(?!\p{L})/iu.test(readWeekHeader(line)?.rest ?? '');
/** Whether a week only says how it differs from the others. */
export const isChangedWeek = (line: string): boolean =>
  isEasierWeek(line) || GOES_ON.test(readWeekHeader(line)?.rest ?? '');
