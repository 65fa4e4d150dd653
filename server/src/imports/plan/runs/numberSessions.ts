/*
 * Finds sessions that are told by number and marks them as days. Bare headings such as "Run 2" are
 * turned first, then a numbered list, but only as a whole: it needs two entries or more, numbers
 * that run from 1 without a gap, and a line that tells as many sessions or weekdays as are listed.
 * Otherwise the lines go back with just the headings changed.
 */
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import { listWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';
import { MOVES } from './writeOutChoices.ts';

const NUMBER = /^\W*(\d)[.)]\s+/;
const COUNT =
  /(?<!\p{L})(\d|two|three|four|dos|tres|cuatro)\s+(?:sessions|days|runs|rides|swims|rows|sesiones|d[ií]as|salidas)(?!\p{L})/iu;

const isSession = (line: PlanLine) =>
  NUMBER.test(line.text) &&
  hasTag(line, 'time', 'distance') &&
  !hasTag(line, 'reps', 'load') &&
  listTexts(line, 'exercise').every((name) => MOVES.test(name));

const HEAD = /^\W*((?:swim|ride|run|row|erg|bike|session|nado|salida|carrera|sesi[oó]n)\s*#?\s*[1-7])\W*$/iu;

/** "Swim 1" above what is swum */
const isHead = (line: PlanLine, next: PlanLine | undefined) =>
  HEAD.test(line.text) && next !== undefined && !next.isApart && hasTag(next, 'time', 'distance');

const nameSessions = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  lines.map((line, index) => {
    const [, text = ''] = (isHead(line, lines[index + 1]) && HEAD.exec(line.text)) || [];
    const start = line.text.indexOf(text);
    return text
      ? { ...line, role: 'day', marks: [{ tag: 'day', text, start, end: start + text.length }] }
      : line;
  });

/** "3 sessions" above "1. 30 min steady", "2. 8 x 500 m" and "3. 4 x 8 min" are days, and no parts of one. */
export function numberSessions(written: readonly PlanLine[]): readonly PlanLine[] {
  const lines = nameSessions(written);
  const listed = lines.filter(isSession);
  // The count runs over all lines given, so a second list that starts again at 1 (1, 2, 1, 2)
  // fails at its third entry and no entry becomes a day.
  const isCounted = listed.every((line, index) => Number(NUMBER.exec(line.text)?.[1]) === index + 1);
  const isTold = lines.some(({ text }) => {
    const [, count = ''] = COUNT.exec(text) ?? [];
    return listNumbers(inDigits(count))[0] === listed.length || listWeekdays(text).length === listed.length;
  });
  if (listed.length < 2 || !isCounted || !isTold) return lines;
  return lines.map((line) => {
    if (!listed.includes(line)) return line;
    const [all = '', number = ''] = NUMBER.exec(line.text) ?? [];
    const day: Mark = { tag: 'day', text: `Session ${number}`, start: 0, end: all.length };
    // In "2. 8 x 500 m" the prefix takes 3 characters, so the day mark spans 0 to 3 and marks that
    // start before 3 are dropped, lest the number be read twice.
    return { ...line, role: 'day', marks: [day, ...line.marks.filter(({ start }) => start >= all.length)] };
  });
}
