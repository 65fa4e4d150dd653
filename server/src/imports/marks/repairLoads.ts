import type { Mark, MarkedLine } from './tags.ts';

const BEHIND_SIGN = /@\s*$/;
const OF_EFFORT = /(?<!\p{L})(?:rpe|rir|effort|esfuerzo)(?!\p{L})/iu;
const MOST_EFFORT = 10;

/** Where "@ 30" is a weight, "@ 10" is one as well. */
export function repairLoads<Line extends MarkedLine>(lines: readonly Line[]): Line[] {
  const isBare = (text: string, mark: Mark) =>
    /^\d+$/.test(mark.text) && BEHIND_SIGN.test(text.slice(0, mark.start));
  const isWeighed = lines.some(({ text, marks }) =>
    marks.some((mark) => mark.tag === 'load' && isBare(text, mark) && Number(mark.text) > MOST_EFFORT),
  );
  if (!isWeighed || lines.some(({ text }) => OF_EFFORT.test(text))) return [...lines];
  return lines.map((line) => ({
    ...line,
    marks: line.marks.map((mark): Mark =>
      mark.tag === 'effort' && isBare(line.text, mark) ? { ...mark, tag: 'load' } : mark,
    ),
  }));
}
