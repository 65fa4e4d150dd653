import type { Mark, MarkedLine } from './tags.ts';

/** "Holding on to the" and "agarrada al respaldo de una" */
const HOLDING =
  /^\s*,?\s*(?:(?:lightly|gently|while|by)\s+)?(?:holding|hold\s+on|leaning|standing\s+(?:at|by)|hands?\s+(?:on|near)|agarrad[oa]s?|agarr[aá]ndo(?:te|se)|apoyad[oa]s?|apoy[aá]ndo(?:te|se)|sujet[aá]ndo(?:te|se))(?:\s+(?:on|onto|to|against|the|your|an?|back|top|edge|of|al?|en|con|contra|de|del|el|la|una?|tu|respaldo|borde))*\s*$/iu;
const HELD =
  /dumbbell|kettlebell|weight|plate|(?<!\p{L})(?:ball|dbs?|kbs?|pesas?|mancuernas?|disco)(?!\p{L})/iu;

/** "Heel raises holding the kitchen bench" are done at a bench, and no bench press follows. */
export function noteSupports(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const noted = marks.flatMap((mark, index): Mark[] => {
    const before = marks[index - 1];
    const gap = text.slice(before?.end ?? 0, mark.start);
    const isSupport =
      before?.tag === 'exercise' &&
      (mark.tag === 'exercise' || mark.tag === 'note') &&
      HOLDING.test(gap) &&
      !HELD.test(mark.text);
    if (!isSupport) return [mark];
    const start = before.end + gap.search(/\p{L}/u);
    return [{ tag: 'note', start, end: mark.end, text: text.slice(start, mark.end) }];
  });
  return { ...line, marks: noted };
}
