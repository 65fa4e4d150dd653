import type { MarkedLine } from './tags.ts';

/** "Z2 w/ 2x15 min" is a note with what it comes with. */
export const trimNotes = (line: MarkedLine): MarkedLine => ({
  ...line,
  marks: line.marks.map((mark) =>
    mark.tag === 'note' && /\sw$/i.test(mark.text) && line.text[mark.end] === '/'
      ? { ...mark, text: mark.text.slice(0, -2), end: mark.end - 2 }
      : mark,
  ),
});
