/*
 * Adds one 'of' mark to a week or rule line for the exercises it speaks of, by number or by place,
 * and returns other lines unchanged.
 */
import type { MarkedLine } from './tags.ts';

const PLACES =
  /(?<=(?:of|on|for|to|in|en|de)\s+)(?:(?:the|los|las)\s+)?(?:first|last|primer[oa]s|[uú]ltim[oa]s)\s+(?:\p{L}+\s+|\d\s+)?(?:exercises?|lifts?|movements?|ejercicios?)(?!\p{L})/iu;

/** "3 sets of numbers 1, 2 and 5" */
const NUMBERS =
  /(?<!\p{L})(?:numbers|exercises|n[uú]meros|ejercicios)\s+\d(?:\s*,\s*\d)*\s*(?:&|and|y)\s*\d(?![\d.,]*\s*(?:x|sets|series|reps|kg|lb|min|s(?:ec|eg)?(?!\p{L})))/iu;

/** "4 sets of the first three exercises" is said of these. */
export function findPlaces(line: MarkedLine): MarkedLine {
  if (line.role !== 'week' && line.role !== 'rule') return line;
  const numbered = NUMBERS.exec(line.text);
  const found = numbered ?? PLACES.exec(line.text);
  if (!found) return line;
  const [start, end] = [found.index, found.index + found[0].length];
  const others = line.marks.filter((mark) => mark.start >= end || mark.end <= start);
  // Numbers win over marks that overlap them, which are dropped. Words like "the first three
  // exercises" yield instead: if another mark holds part of them, the line stays as it was.
  if (!numbered && others.length < line.marks.length) return line;
  const marks = [...others, { tag: 'of' as const, text: found[0], start, end }];
  return { ...line, marks: marks.toSorted((one, other) => one.start - other.start) };
}
