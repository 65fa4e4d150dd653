import type { Mark, MarkedLine } from './tags.ts';

const OR = /^(\s*\(?\s*)(or|o|u)\s+(?:(?:the|an?|la|el|una?)\s+)?$/iu;

/** "Bike or cross trainer" are a choice, whatever else was marked. */
export const findChoices = (line: MarkedLine): MarkedLine => ({
  ...line,
  marks: line.marks.flatMap((mark, index): Mark[] => {
    const next = line.marks[index + 1];
    const isBetween = mark.tag === 'exercise' && next?.tag === 'exercise';
    const [, ahead = '', or = ''] = (isBetween && OR.exec(line.text.slice(mark.end, next.start))) || [];
    const start = mark.end + ahead.length;
    return or ? [mark, { tag: 'or', text: or, start, end: start + or.length }] : [mark];
  }),
});
