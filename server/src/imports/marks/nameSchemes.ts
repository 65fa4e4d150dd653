import { putMark } from './putMark.ts';
import type { MarkedLine } from './tags.ts';

const SCHEMES =
  /(?<=(?<!\p{L})(?:on|for|in|after|en|de|tras|para)\s+|\d\s?[x×]\s?\d{1,2}s?\s*(?:,|&|\/|(?:and|y)\s)\s*)(?:(?:all|the|your|los|las|tus)\s+)*\d{1,2}\s?[x×]\s?\d{1,2}(?!\d|s?\s*(?:@|at|con|with|\d))/giu;

/** "3 min on the 5x5" and "1 min en los 3x10 y 3x12" name exercises by their sets. */
export function nameSchemes<Line extends MarkedLine>(line: Line): Line {
  const isOfRests =
    ['rule', 'part', 'more'].includes(line.role) &&
    line.marks.some(({ tag }) => tag === 'rest') &&
    !line.marks.some(({ tag }) => ['exercise', 'day', 'week', 'title'].includes(tag));
  const found = isOfRests ? [...line.text.matchAll(SCHEMES)] : [];
  if (found.length === 0) return line;
  const named = found.reduce<MarkedLine>(
    (held, { 0: text, index: start }) => putMark(held, { tag: 'of', text, start, end: start + text.length }),
    line,
  );
  return { ...line, ...named, role: 'rule' };
}
