import type { PlanLine } from '../Told.ts';

const AFTER =
  /(?<!\p{L})(?:after|past|tras|pasadas|despu[eé]s\s+de)\s+(?:the\s+first\s+|las\s+primeras\s+)?$/iu;

/** "After" belongs to the "two weeks" behind it: what follows begins in the third. */
export const afterWeeks = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) => {
    const after = /weeks|semanas/i.test(mark.text) && AFTER.exec(line.text.slice(0, mark.start));
    return mark.tag === 'week' && after
      ? { ...mark, start: after.index, text: line.text.slice(after.index, mark.end) }
      : mark;
  }),
});
