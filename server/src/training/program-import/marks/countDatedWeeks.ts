import { ANY_MONTH } from '../values/readMonths.ts';
import type { MarkedLine } from './tags.ts';

/** "(13 Oct)", "12-18 May" and "May 17" */
const DATE = new RegExp(
  String.raw`(?<![\d.,/])(?:\d{1,2}\s*(?:-|–|to|al?)\s*)?\d{1,2}(?:st|nd|rd|th)?\s+(?:of\s+|de\s+)?${ANY_MONTH}|(?<!\p{L})${ANY_MONTH}\s+\d{1,2}(?:st|nd|rd|th)?(?![\d.,:]|\s*(?:x|kg|lb|min|km|(?:s|secs?|seconds?|steps|reps|each|per|total)(?!\p{L})))`,
  'giu',
);
const NAMED_DATE = String.raw`(?:${DATE.source})`;
const ONE_DATE = String.raw`(?:${NAMED_DATE}|\d{1,2}(?:st|nd|rd|th)|\d{1,2}[/.]\d{1,2}(?:[/.]\d{2,4})?)`;
const LAST_DATE = String.raw`\s*(?:-|–|to|al?)\s*(?:${ONE_DATE}|\d{1,2})`;
const BEFORE = String.raw`(?:(?:we?e?k|semana)\s+(?:of|commencing|beginning|starting|from|del?)|w\s?/?\s?[cb])[.:]?\s+(?:(?:the|mon(?:day)?|lunes)\s+)*`;
const DATED_WEEK = new RegExp(
  String.raw`^\W*(?:${BEFORE}${ONE_DATE}(?:${LAST_DATE})?|${NAMED_DATE}${LAST_DATE})\W*$`,
  'iu',
);
const COUNTED_WEEK = /^\W*(?:we?e?k|semana)\s*\d{1,2}(?![\d/.]|(?:st|nd|rd|th)|\s*\p{L})/iu;

/** "Week of Sept 4" and "week of Sept 11" are the first and the second. */
export function countDatedWeeks<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const dated = lines.filter(({ text }) => DATED_WEEK.test(text));
  if (dated.length < 2 || lines.some(({ text }) => COUNTED_WEEK.test(text))) return lines;
  return lines.map((line) => {
    const week = dated.indexOf(line) + 1;
    if (week === 0) return line;
    const [start, end] = [0, line.text.length];
    return {
      ...line,
      role: 'week',
      marks: [
        { tag: 'week', text: `week ${week}`, start, end: start },
        { tag: 'title', text: line.text, start, end },
      ],
    };
  });
}
