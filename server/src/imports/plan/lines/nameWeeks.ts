/*
 * Gives weeks that are counted on from earlier ones their numbers. In a rule or week line,
 * nameWeeks finds the mark for the first weeks, takes the highest week in it and counts on through
 * each further phrase, left to right. The phrases become week marks such as "weeks 3-4", marks
 * they overlap are dropped, and bare numbers then borrow the unit of an earlier amount. Lines
 * without first weeks or without such a phrase go to nameLast, which looks for "the last one"
 * behind a count of weeks.
 */
import type { Mark } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import { readWeeks } from '../heads.ts';
import { readLength } from '../readLength.ts';
import type { PlanLine } from '../Told.ts';

const COUNT = String.raw`(?:\d{1,2}|one|two|three|four|five|six|una|dos|tres|cuatro|cinco|seis)`;
const OTHERS =
  'others?|next|following|second|remaining|last|final|otras|siguientes|pr[oó]ximas|[uú]ltimas|restantes';
/**
 * Words that make the count before them one of something else, so "the last two sets" is not read
 * as two weeks.
 */
const NO_WEEKS =
  'times|things|exercises?|sets?|reps?|lifts?|days?|sessions?|rounds?|movements?|moves?|kg|kilos?|lbs?|min|of|on|ejercicios?|series?|repeticiones|d[ií]as|sesiones|veces|vueltas|movimientos|de';
/** "The other two", "the second fortnight" and "las 2 siguientes" */
const FURTHER = new RegExp(
  [
    String.raw`(?:the|las)\s+(?:(?:${OTHERS})\s+(?:${COUNT}(?!\p{L}|\d|\s*[x×%]|\s+(?:${NO_WEEKS})(?!\p{L}))|fortnight)|${COUNT}\s+(?:${OTHERS}))(?:\s+(?:weeks|ones|semanas))?`,
    String.raw`(?:${OTHERS})\s+${COUNT}\s+(?:weeks|semanas)`,
  ]
    .map((one) => String.raw`(?<!\p{L})${one}(?!\p{L})`)
    .join('|'),
  'giu',
);
/** "90 s after that", and not "and we'll talk after that" */
const AFTER_THAT =
  /(?<!\p{L}|\p{L}{2}\s)(?:after\s+that|from\s+then\s+on|thereafter|a\s+partir\s+de\s+ah[ií])(?!\p{L})/giu;
const IS_LAST = /last|final|[uú]ltimas/iu;

const FIRST = /(?<!\p{L})(?:first|primeras?)(?!\p{L})/iu;
const LAST_ONE =
  /(?<=(?:^|[,;:.(–-]|\s(?:and|but|y|pero))\s*)(?:(?:the\s+)?(?:last|final)\s+(?:one|week)(?!\p{L})|la\s+[uú]ltima(?:\s+semana)?(?:\s+la)?(?=\s+(?:es|ser[aá]|de|con|m[aá]s|a|haces|hacemos|va)\s))/iu;

const isOver = (mark: Mark, start: number, end: number) => mark.start < end && mark.end > start;
const inOrder = (marks: readonly Mark[]) => marks.toSorted((one, other) => one.start - other.start);

/** In "5 weeks, the last one is a deload" the last one is a week. */
function nameLast(line: PlanLine): PlanLine {
  const last = LAST_ONE.exec(line.text);
  const [start, end] = [last?.index ?? 0, (last?.index ?? 0) + (last?.[0].length ?? 0)];
  // "The last one" is taken for a week if a length such as "5 weeks" was marked before it.
  const isOfLength = line.marks.some(
    (mark) => mark.tag === 'often' && mark.end <= start && /\d.*(?:we?e?ks|semanas)/i.test(mark.text),
  );
  if (!last || !isOfLength) return line;
  const own: Mark = { tag: 'week', text: 'last week', start, end };
  return { ...line, marks: inOrder([...line.marks.filter((mark) => !isOver(mark, start, end)), own]) };
}

/** "15 minutes for the first two weeks, 20 for the next two" are minutes both times. */
const countAlike = (marks: readonly Mark[]): Mark[] =>
  marks.map((mark, index) => {
    const way = marks.slice(0, index).findLast(({ tag }) => ['time', 'distance', 'load'].includes(tag));
    const [, unit = ''] = /\d\s*(\p{L}+)$/u.exec(way?.text ?? '') ?? [];
    // A bare number borrows: after "15 minutes", "20" becomes "20 minutes" with the tag of that
    // amount, while its start and end still point at "20" in the line.
    return way && unit && ['load', 'reps', 'time'].includes(mark.tag) && /^\d+$/.test(mark.text)
      ? { ...mark, tag: way.tag, text: `${mark.text} ${unit}` }
      : mark;
  });

/** "The first two weeks 3x8, the other two 3x6" is said of the weeks 1-2 and 3-4. */
export function nameWeeks(lines: readonly PlanLine[]): PlanLine[] {
  const length = readLength(lines, { pick: Math.min });
  return lines.map((line) => {
    if (!['rule', 'week'].includes(line.role)) return line;
    const isFirst = ({ tag, text }: Mark) =>
      tag === 'week' || (tag === 'often' && FIRST.test(text) && /weeks|semanas|fortnight/i.test(text));
    const first = line.marks.find(isFirst);
    let last = Math.max(0, ...(first ? (readWeeks(first.text)?.(0) ?? []) : []));
    // With a known length, phrases with "last" or "final" are left alone and not counted on from
    // the weeks before. Both searches are sorted into one sequence because the counting below
    // depends on it.
    const found = [...line.text.matchAll(FURTHER), ...line.text.matchAll(AFTER_THAT)]
      .filter(({ index, 0: said }) => index >= (first?.end ?? 0) && !(length && IS_LAST.test(said)))
      .toSorted((one, other) => one.index - other.index);
    if (last === 0 || found.length === 0) return nameLast(line);
    const weeks = found.map(({ index: start, 0: said }): Mark => {
      // "Second" is taken out so that it can't pass for the count of "the second fortnight", which
      // is 2. With last at 2, "the other two" gives "weeks 3-4" and moves last to 4, while "after
      // that" counts 0, gives "from week 3 on" and leaves last as it was.
      const [count = /fortnight/i.test(said) ? 2 : 0] = listNumbers(said.replace(/second/i, ''));
      const from = last + 1;
      last += count;
      return {
        tag: 'week',
        start,
        end: start + said.length,
        text: count > 0 ? `weeks ${from}-${last}` : `from week ${from} on`,
      };
    });
    const others = line.marks
      .filter((mark) => !weeks.some(({ start, end }) => isOver(mark, start, end)))
      .map((mark) => (mark === first ? { ...mark, tag: 'week' as const } : mark));
    return { ...line, marks: countAlike(inOrder([...others, ...weeks])) };
  });
}
