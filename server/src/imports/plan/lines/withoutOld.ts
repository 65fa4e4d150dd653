import type { PlanLine } from '../Told.ts';

const INSTEAD = /(?:instead\s+of|rather\s+than|en\s+(?:vez|lugar)\s+de)\s+(?:\d+\s+)?$/i;

/** Of "4 sets instead of 3" the three are no more. */
export const withoutOld = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.filter(({ start }) => !INSTEAD.test(line.text.slice(0, start))),
});
