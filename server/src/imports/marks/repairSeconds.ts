import { hasTag } from './MarkedLine.ts';
import { AIMS, type Mark, type MarkedLine } from './tags.ts';

const SECONDS = /^\d+s$/;
const WITH = /(?:@|with|w\/|con|using|at|a)\s*$/iu;

/** "Curl to press 20s" lasts so long where nobody says how often it is done, and "curls 3x10 20s" is done with two of 20. */
export function repairSeconds<Line extends MarkedLine>(lines: readonly Line[]): Line[] {
  const isToldOfAll = lines.some(
    (line) => !['work', 'more', 'talk'].includes(line.role) && hasTag(line, 'reps'),
  );
  if (isToldOfAll) return [...lines];
  return lines.map((line) => {
    if (line.role !== 'work' || hasTag(line, ...AIMS)) return line;
    const isTime = ({ tag, text, start }: Mark) =>
      tag === 'load' && SECONDS.test(text) && !WITH.test(line.text.slice(0, start));
    return { ...line, marks: line.marks.map((mark) => (isTime(mark) ? { ...mark, tag: 'time' } : mark)) };
  });
}
