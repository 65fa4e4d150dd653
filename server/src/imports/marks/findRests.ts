import type { Mark, MarkedLine } from './tags.ts';

const TIME =
  /(?<![\p{L}\d])(?:\d+(?:\s*[-–]\s*\d+)?|an?|one|una?)\s*(?:mins?|minutes?|minutos?|secs?|seconds?|segs?|segundos?|s|["'])(?!\p{L})/giu;

/** "2 min rest on squats, about a min on the rest": where one time is a rest, so are the others. */
export function findRests(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const isOfRests = role === 'rule' && marks.some(({ tag }) => tag === 'rest');
  if (!isOfRests || marks.some(({ tag }) => tag === 'time')) return line;
  const rests = [...text.matchAll(TIME)].flatMap(({ 0: words, index }): Mark[] => {
    const [start, end] = [index, index + words.length];
    const isFree = marks.every((mark) => mark.end <= start || mark.start >= end);
    return isFree ? [{ tag: 'rest', text: words, start, end }] : [];
  });
  return rests.length > 0
    ? { ...line, marks: [...marks, ...rests].toSorted((one, other) => one.start - other.start) }
    : line;
}
