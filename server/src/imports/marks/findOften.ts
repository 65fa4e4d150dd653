/*
 * Marks how often something is done, trying three forms in order. "Days: 4" and a title of
 * weekdays alone turn the line into a rule and return early. "Every other day" only adds a mark
 * and leaves the role.
 */
import type { Mark, MarkedLine } from './tags.ts';

/** "Every other day", "día sí, día no" and "cada dos días" */
export const EVERY_OTHER =
  /(?:every\s+(?:other|2(?:nd)?|two|second)|alternate|alternating)\s+days?(?!\p{L})|d[ií]as\s+alternos|cada\s+(?:2|dos)\s+d[ií]as|(?:(?:un|1)\s+)?d[ií]a\s+s[ií],?\s+(?:y\s+)?(?:(?:un|1|el)\s+)?(?:d[ií]a|otro)\s+no(?!\p{L})/iu;

/** "Days: 4" */
const DAYS = /^\W*(days|d[ií]as|sessions|sesiones)(?:\s+(?:per|a|por)\s+(?:week|semana))?\s*:\s*(\d)\W*$/iu;

const WEEKDAY = String.raw`(?:mon|tue|wed|thu|fri|sat|sun|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo)\p{L}*`;
/**
 * At least two weekdays must be joined, so a title of "Monday" alone stays a title.
 */
const DAYS_ONLY = new RegExp(String.raw`^${WEEKDAY}(?:\s*(?:[+&,/]|and|y)\s*${WEEKDAY})+$`, 'iu');

/** "Every other day" says how often, and not on which day. */
export function findOften(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  // This is tried whatever the role, even for talk, and replaces all marks: "Days: 4" gets one
  // mark over the whole line with the text "4 Days".
  const [, unit = '', count = ''] = DAYS.exec(text) ?? [];
  if (count)
    return {
      ...line,
      role: 'rule',
      marks: [{ tag: 'often', text: `${count} ${unit}`, start: 0, end: text.length }],
    };
  // "Tuesday + Saturday, 5 weeks" names no plan.
  if (role === 'title' && marks.some((mark) => mark.tag === 'title' && DAYS_ONLY.test(mark.text)))
    return {
      ...line,
      role: 'rule',
      marks: marks.map((mark) => (DAYS_ONLY.test(mark.text) ? { ...mark, tag: 'day' } : mark)),
    };
  const found = EVERY_OTHER.exec(text);
  if (!found || role === 'talk') return line;
  const [words] = found;
  const often: Mark = { tag: 'often', text: words, start: found.index, end: found.index + words.length };
  const others = marks.filter(({ start, end }) => end <= often.start || start >= often.end);
  return { ...line, marks: [...others, often].toSorted((one, other) => one.start - other.start) };
}
