/*
 * Splits a step that ends in a numbered target into the step and an "of" mark, and leaves other
 * marks alone.
 */
import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Told.ts';

const OF_NUMBER = /\s(?:to|on|of|for|from|a|en|de)\s+(?=#\s*\d$)/iu;

/** "Add a set to #1" tells what is done, and of what. */
export const partNumbers = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.flatMap((mark): Mark | Mark[] => {
    const gap = mark.tag === 'step' ? OF_NUMBER.exec(mark.text) : null;
    if (!gap) return mark;
    // " to " is found at 9 and is 4 long, so the step ends at 9 and "#1" starts at 13.
    const [end, start] = [mark.start + gap.index, mark.start + gap.index + gap[0].length];
    return [
      { ...mark, end, text: mark.text.slice(0, gap.index) },
      { tag: 'of', start, end: mark.end, text: mark.text.slice(gap.index + gap[0].length) },
    ];
  }),
});
