import type { Mark, MarkedLine } from '../../marks/tags.ts';
import { isSmallTalk } from '../weeks/isAdvice.ts';

/** What joins the words of a line and tells nothing itself. */
const JOINING = new Set(
  `a about after again all also altogether always an and are around at before between build building by come comes do does durante each end every exercise exercises finish
  finishing first for from get go heavy hold holding in is it just alternate alternating ladder like lots more next of off on only or over per please recovery rep reps rest
  resting round rounds repeat s session set sets so start take taking tempo than that the them then this those through time times to total
  up walk warm we waves weight which with work you x kg kgs lb lbs
  acabar ahora ahí al cada con cuatro de del desc dos ejercicio ejercicios el en entre la las los luego o otra para peso por repes
  repeticiones series siempre subiendo también terminar tres un una vez veces y`.split(/\s+/),
);
const JOINING_STEM = /^(?:\d+$|despu[eé]s|descans|recuper|manten|aguant)/iu;
/** What begins and ends a remark. */
const ENDS = /[,;()·&+[\]]|[.:!?](?=\s|$)|\s[-–—]\s/gu;

const countTelling = (words: string): number =>
  (words.match(/[\p{L}\d]+/gu) ?? []).filter(
    (word) => !JOINING.has(word.toLowerCase()) && !JOINING_STEM.test(word),
  ).length;

type Said = Pick<MarkedLine, 'text' | 'marks'>;

/** What stands between the marks of a line, and the mark behind it. */
const listGaps = ({ text, marks }: Said) =>
  [...marks, undefined].map((mark, index) => {
    const [from, to] = [marks[index - 1]?.end ?? 0, mark?.start ?? text.length];
    return { from, to, words: text.slice(from, to), mark };
  });

/** What stands between the marks of a line, and has so many words. */
export const listLeft = (line: Said, least: number): string[] =>
  listGaps(line)
    .map(({ words }) => words.replaceAll(/^[^\p{L}\d]+|[^\p{L}\d]+$/gu, ''))
    .filter((words) => (words.match(/[\p{L}\d]+/gu) ?? []).length >= least);
/** So many words behind each other say something. */
export const LEAST_LEFT = 4;

const MANY = 3;
/** Whether words that no mark holds say something of their own: "the Sunday run should be slow enough to chat". */
export const saysMore = (line: Said): boolean =>
  listGaps(line).some(({ words }) => countTelling(words) >= MANY);

/** What no mark holds from one place of a text to another, and tells something. */
function findRemarks(text: string, from: number, to: number): Mark[] {
  const gap = text.slice(from, to);
  const signs = [...gap.matchAll(ENDS)];
  return [...signs.map(({ index }) => index), gap.length].flatMap((end, at): Mark[] => {
    const before = signs[at - 1];
    const words = gap.slice(before ? before.index + before[0].length : 0, end);
    const start = from + end - words.trimStart().length;
    // "Heel raises at the sink x 12"
    const said = words.trim().replace(/\s+[x×]$/i, '');
    return countTelling(said) > 0 ? [{ tag: 'note', text: said, start, end: start + said.length }] : [];
  });
}

/** "Thursday, at the club" and "3 rounds (not for time)": what stands by itself, and all notes. */
export const listRemarks = (line: Said): Mark[] =>
  listGaps(line).flatMap(({ from, to, mark }) => [
    ...findRemarks(line.text, from, to).filter(
      ({ start, end, text }) =>
        (text.includes(' ') || IS_OPTIONAL.test(text)) &&
        ENDS_AHEAD.test(line.text.slice(0, start)) &&
        BEGINS_BEHIND.test(line.text.slice(end)),
    ),
    ...(mark?.tag === 'note' ? [mark] : []),
  ]);
const ENDS_AHEAD = /(?:^|[,;:.!?()·[\]–—-])\s*$/u;
const BEGINS_BEHIND = /^\s*(?:$|[,;:.!?()·[\]–—-])/u;
const IS_OPTIONAL = /^(?:optional|extra|bonus|opcional)$/i;

/** "In the evening: heel slides 2x10" and "squats 3x10, arms crossed" have a note, also where no mark holds it. */
export function withRemarks<Line extends MarkedLine>(line: Line): Line {
  if (line.role !== 'work' || line.marks.length === 0) return line;
  const remarks = listRemarks(line).filter(({ text }) => !isSmallTalk(text));
  const marks = [...new Set([...line.marks, ...remarks])];
  return { ...line, marks: marks.toSorted((one, other) => one.start - other.start) };
}
