/*
 * Reads a label such as "Pair 1:" at the head of a line with an exercise as its number, and makes
 * the line work without the marks that began inside the label.
 */
import type { MarkedLine } from './tags.ts';

const PAIR = /^\W*((?:pair|pareja|couplet)\s*\d)\s*[:.)–-]\s*/iu;

/** "Pair 1: swings x 15 / plank" counts what is done in turn. */
export function findPairs(line: MarkedLine): MarkedLine {
  const [all = '', label = ''] = PAIR.exec(line.text) ?? [];
  if (!label || !line.marks.some(({ tag }) => tag === 'exercise')) return line;
  const start = line.text.indexOf(label);
  const others = line.marks.filter((mark) => mark.start >= all.length);
  return {
    ...line,
    role: 'work',
    marks: [{ tag: 'number', text: label, start, end: start + label.length }, ...others],
  };
}
