import type { Mark, MarkedLine } from './tags.ts';

const STRETCH = /(?<!\p{L})(?:estir\p{L}*|stretch\p{L}*)/iu;

/** "To finish we stretch for 5 min" is done, and no clock for others. */
export function findStretches(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const found = STRETCH.exec(text);
  const isClock =
    role === 'part' && marks.length > 0 && marks.every(({ tag }) => tag === 'clock' || tag === 'time');
  if (!found || !isClock) return line;
  const name: Mark = {
    tag: 'exercise',
    text: found[0],
    start: found.index,
    end: found.index + found[0].length,
  };
  const times = marks.map((mark): Mark => ({ ...mark, tag: 'time' }));
  return { ...line, role: 'work', marks: [...times, name].toSorted((a, b) => a.start - b.start) };
}
