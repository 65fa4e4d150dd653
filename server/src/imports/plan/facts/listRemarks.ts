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
  /\p{L}/u.test(words)
    ? (words.match(/[\p{L}\d]+/gu) ?? []).filter(
        (word) => !JOINING.has(word.toLowerCase()) && !JOINING_STEM.test(word),
      ).length
    : 0;

/** What stands between the marks of a line, and has so many words. */
export const listLeft = ({ text, marks }: Pick<MarkedLine, 'text' | 'marks'>, least: number): string[] =>
  [...marks, undefined]
    .map((mark, index) =>
      text.slice(marks[index - 1]?.end ?? 0, mark?.start).replaceAll(/^[^\p{L}\d]+|[^\p{L}\d]+$/gu, ''),
    )
    .filter((gap) => (gap.match(/[\p{L}\d]+/gu) ?? []).length >= least);
/** So many words behind each other say something. */
export const LEAST_LEFT = 4;

const MANY = 3;
/** Whether words that no mark holds say something of their own: "the Sunday run should be slow enough to chat". */
export const saysMore = ({ text, marks }: Pick<MarkedLine, 'text' | 'marks'>): boolean =>
  [...marks, undefined].some(
    (mark, index) => countTelling(text.slice(marks[index - 1]?.end ?? 0, mark?.start)) >= MANY,
  );

/** What no mark holds from one place of a text to another, and tells something. */
function findRemarks(text: string, from: number, to = text.length): Mark[] {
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
export const listRemarks = ({ text, marks }: Pick<MarkedLine, 'text' | 'marks'>): Mark[] =>
  [...marks, undefined].flatMap((mark, index) => [
    ...findRemarks(text, marks[index - 1]?.end ?? 0, mark?.start).filter(
      ({ start, end, text: words }) =>
        (words.includes(' ') || IS_OPTIONAL.test(words)) &&
        ENDS_AHEAD.test(text.slice(0, start)) &&
        BEGINS_BEHIND.test(text.slice(end)),
    ),
    ...(mark?.tag === 'note' ? [mark] : []),
  ]);
const ENDS_AHEAD = /(?:^|[,;:.!?()·[\]–—-])\s*$/u;
const BEGINS_BEHIND = /^\s*(?:$|[,;:.!?()·[\]–—-])/u;
const IS_OPTIONAL = /^(?:optional|extra|bonus|opcional)$/i;

/** "In the evening: heel slides 2x10" and "squats 3x10, arms crossed" have a note, also where no mark holds it. */
export const withRemarks = <Line extends MarkedLine>(line: Line): Line =>
  line.role === 'work' && line.marks.length > 0
    ? {
        ...line,
        marks: [
          ...line.marks,
          ...listRemarks(line).filter((one) => !line.marks.includes(one) && !isSmallTalk(one.text)),
        ].toSorted((one, other) => one.start - other.start),
      }
    : line;
