import type { Mark, MarkedLine } from './tags.ts';

const TIME =
  /(?<![\p{L}\d])(?:\d+(?:\s*[-–]\s*\d+)?|an?|one|una?)\s*(?:mins?|minutes?|minutos?|secs?|seconds?|segs?|segundos?|s|["'])(?!\p{L})/giu;

const PLACES = ['first', 'second', 'third'];
/** "3 min on no. 1, the rest 90 s" */
const BY_NUMBER =
  /(?<!\p{L})(?:on|for|en|para)\s+(?:(?:the|el|la|number|no\.?|exercise|ejercicio)\s+)*#?([1-3])(?=\s*[,;.])[,;.]\s*(?:(?:and|y)\s+)?((?:the\s+|el\s+)?(?:rest|resto|others?|dem[aá]s))(?!\p{L})/iu;

/** Rests that numbers share out: "2-3 min on 1, the rest 90 s". */
export function findRestsByNumber(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const found = role === 'rule' ? BY_NUMBER.exec(text) : null;
  const isOfRest = ({ tag, text: words }: Mark) =>
    tag === 'rest' || tag === 'of' || (tag === 'note' && /^\d$/.test(words));
  if (!found || !marks.every(isOfRest)) return line;
  const [all, number, others = ''] = found;
  const end = found.index + all.length;
  const behind = end - others.length;
  const first: Mark = {
    tag: 'of',
    text: `the ${PLACES[Number(number) - 1]}`,
    start: found.index,
    end: found.index + all.indexOf(String(number)) + 1,
  };
  const left: Mark = { tag: 'of', text: 'the others', start: behind, end };
  const rests = marks.filter(({ tag, text: rest }) => tag === 'rest' && /\d\D*\p{L}/u.test(rest));
  return { ...line, marks: [...rests, first, left].toSorted((one, other) => one.start - other.start) };
}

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
