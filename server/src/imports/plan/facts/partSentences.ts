import { cutLine } from '../../marks/MarkedLine.ts';
import type { PlanLine } from '../Fact.ts';

const SHORTENED = /(?<!\p{L})(?:min|mins|secs?|segs?|rep|approx|aprox|m[aá]x|kgs?)$/iu;

/** "It goes up 5 kg. 3 min rest between sets" says two things, also without a capital letter. */
export function partSentences(line: PlanLine): PlanLine[] {
  const { text } = line;
  const ends = [...text.matchAll(/[.!?]\s+/g)]
    .map(({ 0: end, index }) => ({ index, next: index + end.length }))
    .filter(({ index, next }) => !SHORTENED.test(text.slice(0, index)) || /^\p{Lu}/u.test(text.slice(next)))
    .map(({ next }) => next);
  const starts = [0, ...ends];
  return starts
    .map((start, index) => cutLine(line, start, starts[index + 1]))
    .filter(({ marks }) => marks.length > 0);
}
