/*
 * Divides a training rhythm that changes after the first weeks. A first pass cuts such a rule at
 * the comma or semicolon before "after that". A second pairs neighbouring rules, whether cut here
 * or already apart, and marks the first weeks in the one and "after 2 weeks" in the other.
 */
import { cutLine, hasTag } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import type { PlanLine } from '../Told.ts';

const FIRST_WEEKS =
  /(?:the\s+)?first\s+(?:\S+\s+weeks|week)|(?:las\s+)?(?:primeras\s+\S+|\S+\s+primeras)\s+semanas|(?:la\s+)?primera\s+semana/iu;
/**
 * Leading punctuation is let through because BEFORE_AFTER finds the place before the comma, not
 * behind it.
 */
const AFTER_THAT = /^\W*(?:and\s+|y\s+)?(?:after\s+that|afterwards|then|luego|despu[eé]s)(?!\p{L})/iu;
const BEFORE_AFTER =
  /[,;]\s+(?=(?:and\s+|y\s+)?(?:after\s+that|afterwards|then|luego|despu[eé]s)(?!\p{L}))/iu;

const isOften = (line: PlanLine): boolean => line.role === 'rule' && hasTag(line, 'often', 'day');

/** "The first two weeks every day, after that every other day" tells for each of them when to train. */
export function partFirstWeeks(lines: readonly PlanLine[]): PlanLine[] {
  const parted = lines.flatMap((line) => {
    const start = isOften(line) && FIRST_WEEKS.test(line.text) ? line.text.search(BEFORE_AFTER) : -1;
    return start > 0
      ? [cutLine(line, 0, start), { ...cutLine(line, start), isApart: false, isFurther: true }]
      : [line];
  });
  return parted.map((line, index) => {
    const [before, next] = [parted[index - 1], parted[index + 1]];
    if (isOften(line) && next && isOften(next) && AFTER_THAT.test(next.text)) return withFirst(line);
    const first = before && isOften(before) ? FIRST_WEEKS.exec(before.text)?.[0] : undefined;
    // Falls back to 1 where no number is found, as "the first week" needs no count.
    const [count = 1] = listNumbers(inDigits(first ?? ''));
    if (!first || !isOften(line) || !AFTER_THAT.test(line.text)) return line;
    const days = line.marks.flatMap((mark): Mark[] =>
      (mark.tag === 'often' || mark.tag === 'day') && !/we?e?k|semana/i.test(mark.text)
        ? [{ ...mark, tag: 'day' }]
        : [],
    );
    // The week mark is empty, at 0-0, because its text does not stand in the line. Behind it stays
    // at most one day mark, the first frequency or day that does not speak of weeks.
    return {
      ...line,
      marks: [{ tag: 'week', text: `after ${count} weeks`, start: 0, end: 0 }, ...days.slice(0, 1)],
    };
  });
}

/** The line with "the first two weeks" as its weeks. */
function withFirst(line: PlanLine): PlanLine {
  const first = FIRST_WEEKS.exec(line.text);
  if (!first) return line;
  const { index: start, 0: text } = first;
  const end = start + text.length;
  // Marks that overlap the phrase go, so that the same words don't count as a frequency too.
  const others = line.marks.filter((mark) => mark.end <= start || mark.start >= end);
  const week: Mark = { tag: 'week', text, start, end };
  return { ...line, marks: [...others, week].toSorted((a, b) => a.start - b.start) };
}
