/*
 * Marks the word "bench" behind "on" or "to" as an exercise, though only in a line with a step
 * mark, and gives back other lines as they are.
 */
import { hasTag } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';

const ON_BENCH = /(?<=(?:on|to)\s+(?:the\s+)?)bench(?!\s+press|\p{L})/iu;

/** Who adds 2.5 kg "on the bench" doesn't say where to lie. */
export function nameBench(line: PlanLine): PlanLine {
  const found = hasTag(line, 'step') ? ON_BENCH.exec(line.text) : null;
  if (!found) return line;
  const [start, end] = [found.index, found.index + found[0].length];
  // Marks that overlap the word give way, so nothing else covers it.
  const others = line.marks.filter((mark) => mark.end <= start || mark.start >= end);
  const bench: Mark = { tag: 'exercise', text: found[0], start, end };
  return { ...line, marks: [...others, bench].toSorted((one, other) => one.start - other.start) };
}
