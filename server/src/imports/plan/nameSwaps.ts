/*
 * Marks a word such as "swap" as a step when it stands right before the first exercise. Lines with
 * marks other than week, day and exercise stay as they are, and so do lines without an exercise.
 */
import type { PlanLine } from './Told.ts';

const SWAP = /(?<!\p{L})(?:cambia|sustituye|swap|replace|switch)(?=\s+(?:(?:the|el|la|los|las)\s+)?$)/iu;

/** "Weeks 5-8 swap bench for incline bench" does none of the two anew. */
export function nameSwaps(line: PlanLine): PlanLine {
  const first = line.marks.findIndex(({ tag }) => tag === 'exercise');
  const found = SWAP.exec(line.text.slice(0, line.marks[first]?.start ?? 0));
  const isOpen = line.marks.every(({ tag }) => ['week', 'day', 'exercise'].includes(tag));
  if (!found || !isOpen) return line;
  const [text] = found;
  const step = { tag: 'step' as const, text, start: found.index, end: found.index + text.length };
  return { ...line, marks: line.marks.toSpliced(first, 0, step) };
}
