/*
 * Turns a numbered line that was taken for a rule or an addition into work when a numbered
 * neighbour with the adjoining number is work, and marks its leading name as the exercise if it
 * has none.
 */
import { hasTag } from '../../../marks/MarkedLine.ts';
import type { Mark } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';

/**
 * The space behind the sign keeps "2.5 kg" from counting as number 2.
 */
const NUMBER = /^\W*(\d{1,2})[.)]\s+/;
/** "Bridging" of "Bridging: squeeze and lift up" */
const NAME = /^\p{L}+(?:[\s-]\p{L}+){0,3}(?=\s*[:.])/u;

const numberOf = ({ text }: PlanLine): number => Number(NUMBER.exec(text)?.[1]);

/** Between exercises that are counted "1." and "3.", "2. Bridging: lift up" is one as well. */
export function openNumbered(lines: readonly PlanLine[]): readonly PlanLine[] {
  // Neighbours are sought among numbered lines alone, so notes between them don't part them.
  const counted = lines.filter((line) => NUMBER.test(line.text));
  return lines.map((line) => {
    const at = counted.indexOf(line);
    // One side is enough. Roles are read from the lines as given, so an opened line doesn't open
    // the next.
    const isBeside = [-1, 1].some((step) => {
      const beside = counted[at + step];
      return beside?.role === 'work' && numberOf(beside) === numberOf(line) + step;
    });
    if (at < 0 || !isBeside || (line.role !== 'rule' && line.role !== 'more')) return line;
    const [first, second] = line.marks;
    if (first?.tag === 'number' && second?.tag === 'exercise') return { ...line, role: 'work' };
    const start = NUMBER.exec(line.text)?.[0].length ?? 0;
    const [name] = NAME.exec(line.text.slice(start)) ?? [];
    if (
      !name ||
      hasTag(line, 'exercise') ||
      line.marks.some((mark) => mark.end > start && mark.start < start + name.length)
    )
      return line;
    const mark: Mark = { tag: 'exercise', text: name, start, end: start + name.length };
    return {
      ...line,
      role: 'work',
      marks: [...line.marks, mark].toSorted((one, other) => one.start - other.start),
    };
  });
}
