import type { Mark, MarkedLine, Tag } from './tags.ts';

const WAY =
  /(?<![\p{L}\d])\d+(?:[.,]\d+)?\s*(?:(hrs?|hours?|horas?|h|mins?|minutes?|minutos?)|km|kms|miles?|millas?)(?:\s*\d\d)?(?![\p{L}\d/])/iu;
const BARE = /^(\p{L}+\.?\s*[:–-]\s*)(\d+(?:[.,]\d+)?)\s*$/u;
/** "8 easy + 4 strides" counts kilometres or miles. */
const EASY = /^\s+(?:easy|steady|slow|tempo|suaves?)(?!\p{L})/iu;
const AIMS: readonly Tag[] = ['sets', 'reps', 'time', 'distance', 'rest', 'clock', 'often', 'step', 'same'];

/** "Thu: 1 hr steady" is a day on which something lasts an hour. */
export function findWays(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  // "Tue: 4" in a table of miles
  const [, head = '', number = ''] = (role === 'day' && BARE.exec(text)) || [];
  if (number) {
    const way: Mark = { tag: 'distance', text: number, start: head.length, end: head.length + number.length };
    return { ...line, marks: [...marks.filter(({ tag }) => tag === 'day'), way] };
  }
  const told = marks.map((mark): Mark =>
    mark.tag === 'sets' && /^\d{1,2}$/.test(mark.text) && EASY.test(text.slice(mark.end))
      ? { ...mark, tag: 'distance' }
      : mark,
  );
  const [words = '', isTime] = (role === 'day' && WAY.exec(text)) || [];
  if (!words || marks.some(({ tag }) => AIMS.includes(tag))) return { ...line, marks: told };
  const start = text.indexOf(words);
  const end = start + words.length;
  if (marks.some((mark) => mark.end > start && mark.start < end)) return line;
  const way: Mark = { tag: isTime ? 'time' : 'distance', text: words, start, end };
  return { ...line, marks: [...marks, way].toSorted((one, other) => one.start - other.start) };
}
