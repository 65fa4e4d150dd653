/*
 * Marks what a rule or a week changes in the plan, or leaves as it is; lines of other roles pass
 * through. A halved load or volume becomes a step, and words such as "así" behind week numbers
 * become a "same" mark. Renaming comes last because it looks for a step without digits, which the
 * first search may just have added.
 */
import type { Mark, MarkedLine } from './tags.ts';

/** "Deload with half the weight" */
const HALF =
  /(?<!\p{L})(?:half\s+(?:of\s+)?(?:the\s+|your\s+)?(?:weights?|loads?|sets|volume)|(?:la\s+)?mitad\s+de(?:l)?\s+(?:las?\s+|los\s+)?(?:pesos?|cargas?|series|volumen))(?!\p{L})/iu;
/** "Semanas 1 a 5 así" */
const AS_ABOVE =
  /(?<=(?:weeks?|wks?|semanas?)\s[\d\s,a-z–-]{1,12}\s)(?:as[ií]|tal\s+cual|como\s+est[aá]|like\s+(?:this|that)|as\s+(?:it\s+)?(?:is|stands))(?!\p{L})/iu;

/** What weeks change, or leave as it is. */
export const findChanges = (line: MarkedLine): MarkedLine =>
  line.role === 'rule' || line.role === 'week'
    ? nameWeeks(putMark(putMark(line, 'step', HALF), 'same', AS_ABOVE))
    : line;

const EVERY_NTH =
  /^\W*(?:every|cada)\s+(?:other|second|third|fourth|dos|tres|cuatro|\d)\p{L}*\s+(?:weeks?|semanas?)\W*$/iu;
const LIGHTER = /(?<!\p{L})(?:half|mitad|de-?load|descarga|eas(?:y|ier)|light(?:er)?|suave)(?!\p{L})/iu;

/** "Every 4th week do half" is said of these weeks, and "add 5 kg every second week" of all. */
const nameWeeks = (line: MarkedLine): MarkedLine =>
  line.marks.some(({ tag, text }) => tag === 'step' && LIGHTER.test(text) && !/\d/.test(text))
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'often' && EVERY_NTH.test(mark.text) ? { ...mark, tag: 'week' } : mark,
        ),
      }
    : line;

/**
 * Only the first match is marked. Marks it overlaps give way to it, unless one of them already has
 * this tag: then the line stays as it was, so a longer step is not cut down to "half the weight".
 */
function putMark(line: MarkedLine, tag: Mark['tag'], words: RegExp): MarkedLine {
  const found = words.exec(line.text);
  if (!found) return line;
  const [text] = found;
  const mark: Mark = { tag, text, start: found.index, end: found.index + text.length };
  const others = line.marks.filter(({ start, end }) => end <= mark.start || start >= mark.end);
  const isKnown = line.marks.some((one) => one.tag === tag && !others.includes(one));
  return isKnown
    ? line
    : { ...line, marks: [...others, mark].toSorted((one, other) => one.start - other.start) };
}
