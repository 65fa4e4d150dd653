/*
 * Finds the weeks in a plan that gives only dates. Lines that name a week by its date are tried
 * first and are replaced by "Week 1", "Week 2" and so on. Otherwise a new week line goes in before
 * each dated day whose weekday doesn't come after the last one.
 */
import { WEEKDAY } from '../tables/cellWords.ts';
import { readWeekdays } from './heads.ts';
import type { PlanLine } from './Told.ts';

const DATED_DAY = new RegExp(
  String.raw`^\W*${WEEKDAY}[.,]?\s+(?:the\s+)?\d{1,2}(?:st|nd|rd|th)?(?=\s*(?:[-–:/]|(?:de\s+)?\p{L}{3}))`,
  'iu',
);
const MONTH = String.raw`(?:jan|feb|mar|apr|may|jun|jul|aug|sep|oct|nov|dec|ene|abr|ago|dic)\p{L}*`;
const DATED_WEEK = new RegExp(
  String.raw`^\W*(?:(?:week|w\/?c)\s*(?:commencing|beginning|starting|of|from)?|semana\s+del?)\s+(?:(?:mon(?:day)?|lunes)\s+)?(?:the\s+)?(?:\d{1,2}(?:st|nd|rd|th)?\s+(?:de\s+)?${MONTH}|${MONTH}\s+\d{1,2}|\d{1,2}[/.]\d{1,2}(?!\d)|\d{1,2}(?:st|nd|rd|th))(?!\p{L})`,
  'iu',
);

const toWeek = (line: PlanLine, week: number): PlanLine => {
  const text = `Week ${week}`;
  return { ...line, role: 'week', text, marks: [{ tag: 'week', text, start: 0, end: text.length }] };
};

/** "Mon 1 Dec" and "Mon 8 Dec" are in two weeks, and so are "week commencing 6th Jan" and "week commencing 13th Jan". */
export function partDates(lines: readonly PlanLine[]): readonly PlanLine[] {
  const weeks = lines.filter(({ text }) => DATED_WEEK.test(text));
  if (weeks.length > 1)
    return lines.map((line) => (weeks.includes(line) ? toWeek(line, weeks.indexOf(line) + 1) : line));
  const starts = new Set<PlanLine>();
  // Starting at 7 lets the first dated day open a week. Monday, Wednesday, Monday are 1, 3, 1, so
  // weeks start at the first and the third.
  let last = 7;
  for (const line of lines) {
    const [weekday] = (line.role === 'day' && DATED_DAY.test(line.text) && readWeekdays(line.text)) || [];
    if (!weekday) continue;
    if (weekday <= last) starts.add(line);
    last = weekday;
  }
  // A single start tells no weeks apart, and weeks already written are not counted anew.
  if (starts.size < 2 || lines.some(({ role }) => role === 'week')) return lines;
  let week = 0;
  return lines.flatMap((line) => (starts.has(line) ? [toWeek(line, (week += 1)), line] : line));
}
