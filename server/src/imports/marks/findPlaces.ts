import type { MarkedLine } from './tags.ts';

const PLACES =
  /(?<=(?:of|on|for|to|in|en|de)\s+)(?:(?:the|los|las)\s+)?(?:first|last|primer[oa]s|[uú]ltim[oa]s)\s+(?:\p{L}+\s+|\d\s+)?(?:exercises?|lifts?|movements?|ejercicios?)(?!\p{L})/iu;

/** "4 sets of the first three exercises" is said of these. */
export function findPlaces(line: MarkedLine): MarkedLine {
  const found = line.role === 'week' || line.role === 'rule' ? PLACES.exec(line.text) : null;
  if (!found) return line;
  const [start, end] = [found.index, found.index + found[0].length];
  if (line.marks.some((mark) => mark.start < end && mark.end > start)) return line;
  const marks = [...line.marks, { tag: 'of' as const, text: found[0], start, end }];
  return { ...line, marks: marks.toSorted((one, other) => one.start - other.start) };
}
