/*
 * Turns headings that say how often into headings that name weekdays, so that the exercises below
 * them get days. Each line is first read for a frequency, then the readings are counted over all
 * lines, and only then are lines rewritten.
 */
import { inDigits } from '../values/numbers.ts';
import { EVERY_OTHER } from './findOften.ts';
import type { Mark, MarkedLine } from './tags.ts';

const WEEK = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const WEEKDAY = /^(?:mon|tue|wed|thu|fri|sat|sun|lun|mar|mi[eé]|jue|vie|s[aá]b|dom)/i;
/**
 * The index is the times per week and the digits are days, 1 being Monday: "twice a week" becomes
 * "2 times a week", finds "14" and ends as Monday and Thursday.
 */
const SPREAD = ['', '1', '14', '135', '1245', '12345', '123456', '1234567'];
const DAILY =
  /^\W*(?:daily|every\s+(?:single\s+)?day|each\s+day|a\s+diario|todos\s+los\s+d[ií]as|cada\s+d[ií]a)\W*$/iu;
const TIMES =
  /^\W*([1-6])\s*(?:x|times|days|veces|d[ií]as)?\s*(?:(?:an?|per|each|every|por|a\s+la|\/)\s*)(?:week|wk|semana)\W*$/iu;

/** On which days that is done which stands below "daily", "every other day" and "3 times a week". */
function readDays(text: string): string {
  if (DAILY.test(text)) return '1234567';
  // Letters left over beside "every other day" mean that the line says more than that, and it is
  // no heading.
  if (EVERY_OTHER.test(text) && !/\p{L}/u.test(text.replace(EVERY_OTHER, ''))) return '1357';
  const digits = inDigits(text).replace(/\btwice\b|\bdos\s+veces\b/i, '2 times');
  return SPREAD[Number(TIMES.exec(digits)?.[1] ?? 0)] ?? '';
}

/** "Daily" and, further down, "every other day" are heads: each has exercises of its own, and days of its own. */
export function spreadSections<Line extends MarkedLine & { isApart: boolean }>(
  lines: readonly Line[],
): Line[] {
  const days = lines.map(({ role, text }, index) =>
    role !== 'talk' && ['work', 'part'].includes(lines[index + 1]?.role ?? '') && !lines[index + 1]?.isApart
      ? readDays(text)
      : '',
  );
  const isHead = ({ role, marks }: MarkedLine) =>
    role === 'day' && marks.length > 0 && marks.every(({ tag, text }) => tag === 'day' && WEEKDAY.test(text));
  const others = lines.filter((line, index) => !days[index] && isHead(line));
  // It takes two different schedules, where all plain weekday headings count as one. A lone
  // "daily" changes nothing.
  if (new Set(days.filter(Boolean)).size + Math.min(others.length, 1) < 2) return [...lines];
  return lines.map((line, index) => {
    const names = WEEK.filter((_name, day) => days[index]?.includes(String(day + 1))).join(', ');
    const day: Mark = { tag: 'day', text: names, start: 0, end: line.text.length };
    return names ? { ...line, role: 'day', marks: [day] } : line;
  });
}
