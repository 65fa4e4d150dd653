import type { Mark } from '../../../marks/tags.ts';
import type { Pass } from './namePass.ts';

/** "Bike or treadmill" is a choice also where no mark says it. */
const markOr: Pass = ({ text, marks }) =>
  marks.flatMap((mark, index) => {
    const next = marks[index + 1];
    const gap = next ? text.slice(mark.end, next.start) : '';
    const [said = '', or = ''] = /^\s+(or|o|u)\s+(?:(?:the|an?|el|la|una?)\s+)?$/iu.exec(gap) ?? [];
    const start = mark.end + said.indexOf(or);
    return or && mark.tag === 'exercise' && next?.tag === 'exercise'
      ? [mark, { tag: 'or', text: or, start, end: start + or.length }]
      : [mark];
  });

/** "Bike, elliptical or a swim" leaves three to choose from. */
const markList: Pass = ({ text, marks }) =>
  marks.flatMap((mark, index) => {
    const [next, or, last] = marks.slice(index + 1);
    const isListed =
      mark.tag === 'exercise' &&
      next?.tag === 'exercise' &&
      or?.tag === 'or' &&
      last?.tag === 'exercise' &&
      /^\s*,\s*$/.test(text.slice(mark.end, next.start));
    return isListed ? [mark, { ...or, start: mark.end, end: mark.end + 1 }] : [mark];
  });

/** "Rest, or 40 min on the bike" and "Sunday: nothing or a walk" leave it open whether anything is done. */
const noteRest: Pass = ({ text, marks }) => {
  const at = marks.findIndex(({ tag }) => tag === 'or');
  const [or, title] = [marks[at], marks[at - 1]];
  const isTitle = title?.tag === 'title';
  const from = (isTitle ? marks[at - 2] : title)?.end ?? 0;
  const words = text.slice(from, or?.start).replaceAll(/^[^\p{L}]+|[^\p{L}]+$/gu, '');
  const isOpen = or && words && (isTitle || !title || title.tag === 'day') && marks[at + 1];
  if (!isOpen) return marks;
  const note: Mark = { ...or, tag: 'note', text: `${or.text} ${words.toLowerCase()}` };
  return [...marks.slice(0, isTitle ? at - 1 : at), ...marks.slice(at + 1), note];
};

/** What is left to choose, also where no mark says so. */
export const CHOICES: readonly Pass[] = [markOr, markList, noteRest];
