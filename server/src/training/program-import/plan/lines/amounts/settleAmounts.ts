import { hasTag } from '../../../marks/MarkedLine.ts';
import { AIMS, type Mark, type Tag } from '../../../marks/tags.ts';
import { listNumbers } from '../../../values/numbers.ts';
import type { PlanLine } from '../../Fact.ts';

/** "@ 8", "- 60" and "/ 45s" may be any of these. */
const UNSURE: readonly Tag[] = ['load', 'rest', 'effort'];
const BARE = /^\d+(?:[.,]\d+)?(s?)$/i;
const SIGN = /([^\s\p{L}\d.:])\s*$/u;
const OF_EFFORT =
  /(?<!\p{L})(?:rpe|rir|effort|esfuerzo|tank|reserve|leave|leaving|rec[aá]mara|deja\p{L}*)(?!\p{L})/iu;
const MOST_EFFORT = 10;

/** How a bare number is written: the sign before it, its unit, and how many others stand between it and the repetitions. */
function formOf({ text, marks }: PlanLine, mark: Mark): string | undefined {
  const [, sign] = SIGN.exec(text.slice(0, mark.start)) ?? [];
  const [, unit] = (UNSURE.includes(mark.tag) && BARE.exec(mark.text)) || [];
  if (sign === undefined || unit === undefined) return undefined;
  const before = marks.slice(0, marks.indexOf(mark));
  const aim = before.findLastIndex(({ tag }) => AIMS.includes(tag));
  const others = before.slice(aim + 1).filter(({ tag }) => UNSURE.includes(tag));
  return `${sign}${unit.toLowerCase()}${aim < 0 ? ' ahead' : ''} ${others.length}`;
}

/** "6 repeats in week 1, 8 in week 2" counts the same in both: by itself a number is no effort. */
function countAlike(lines: readonly PlanLine[]): readonly PlanLine[] {
  if (lines.some(({ text }) => OF_EFFORT.test(text))) return lines;
  const counts = lines.flatMap(({ marks }) => marks.filter(({ tag }) => tag === 'sets' || tag === 'reps'));
  const bare = counts.filter(({ text }) => BARE.test(text));
  const all = lines.flatMap(({ marks }) => marks);
  const alike = (mark: Mark): Tag => {
    const before = bare.findLast((one) => all.indexOf(one) < all.indexOf(mark));
    return (before ?? bare[0] ?? mark).tag;
  };
  return lines.map((line) => ({
    ...line,
    marks: line.marks.map((mark) =>
      mark.tag === 'effort' && BARE.test(mark.text) && !/@\s*$/.test(line.text.slice(0, mark.start))
        ? { ...mark, tag: alike(mark) }
        : mark,
    ),
  }));
}

/** What the numbers of one form are. */
function settleForm(form: string, marks: readonly Mark[], hasEfforts: boolean): Tag | undefined {
  // Nobody trains at RPE 30, so where "@ 30" is written, "@ 7" is a weight, too.
  const isWeighed = !hasEfforts && marks.some(({ text }) => Number(text) > MOST_EFFORT);
  if (marks.some(({ tag }) => tag === 'effort')) return isWeighed ? 'load' : undefined;
  const rests = marks.filter(({ tag }) => tag === 'rest').length;
  // Where "/ 90s" is a rest, "/ 45s" are no two dumbbells.
  if (!form.startsWith(',') && marks.some(({ text }) => /s$/i.test(text)))
    return rests > 0 ? 'rest' : undefined;
  return rests * 2 === marks.length ? undefined : rests * 2 > marks.length ? 'rest' : 'load';
}

function listForms(lines: readonly PlanLine[]): ReadonlyMap<string, Tag | undefined> {
  const found = lines.flatMap((line) => line.marks.map((mark) => ({ form: formOf(line, mark) ?? '', mark })));
  const hasEfforts = lines.some(({ text }) => OF_EFFORT.test(text));
  const forms = new Set(found.flatMap(({ form }) => form || []));
  return new Map(
    [...forms].map((form) => {
      const marks = found.flatMap((one) => (one.form === form ? one.mark : []));
      return [form, settleForm(form, marks, hasEfforts)];
    }),
  );
}

const TIMES = /^\s*[x×]\s*$/i;
const isPair = ({ text }: PlanLine, one: Mark | undefined, other: Mark | undefined): boolean =>
  one !== undefined && other !== undefined && TIMES.test(text.slice(one.end, other.start));

/** "15 reps x 3 sets" */
const isTurned = (line: PlanLine): boolean =>
  line.marks.some((mark, index, all) => {
    const next = all[index + 1];
    return (
      mark.tag === 'reps' && next?.tag === 'sets' && /\p{L}/u.test(next.text) && isPair(line, mark, next)
    );
  });

/** "12 x 3" as three sets of twelve, and "3 x 12" as well. */
const turnSets = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark, index, all): Mark => {
    const [before, next] = [all[index - 1], all[index + 1]];
    const isMore = (one: Mark | undefined, other: Mark | undefined) =>
      one?.tag === 'sets' &&
      other?.tag === 'reps' &&
      isPair(line, one, other) &&
      Number(one.text) > Number(other.text);
    if (isMore(mark, next)) return { ...mark, tag: 'reps' };
    return isMore(before, mark) ? { ...mark, tag: 'sets' } : mark;
  }),
});

const LED = /^\W*(\d+)\s/;
/** Behind "1 battle ropes" and above "3 push-ups", "2 box step-ups" are the second station. */
function numberLines(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const [first, ...others] = line.marks;
  const placeOf = (one: PlanLine | undefined) => Number(LED.exec(one?.text ?? '')?.[1]);
  const place = placeOf(line);
  const isNumber = (one: PlanLine | undefined, number: number) => number === 0 || placeOf(one) === number;
  const isListed =
    first?.tag === 'reps' &&
    Number(first.text) === place &&
    isNumber(lines[index - 1], place - 1) &&
    (place > 1 || isNumber(lines[index + 1], 2)) &&
    lines.some(({ marks: [mark], text }) => mark?.tag === 'number' && LED.test(text));
  return isListed ? { ...line, marks: [{ ...first, tag: 'number' }, ...others] } : line;
}

const IN_SHARES = /%|percent|por\s*ciento/i;
const IN_UNITS = /\d\s*(?:kg|kilo|lb|pound|libra)/i;
const MOST_SHARE = 105;

/** "Week 2: 5 @ 65, 5 @ 75" tells shares where the plan is about them. */
const inShares = (line: PlanLine): PlanLine =>
  (line.role === 'week' || line.role === 'rule') && !hasTag(line, 'exercise') && hasTag(line, 'reps')
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'load' &&
          /^[\d/\s,-]+$/.test(mark.text) &&
          listNumbers(mark.text).every((load) => load <= MOST_SHARE)
            ? { ...mark, text: `${mark.text}%` }
            : mark,
        ),
      }
    : line;

const AS_REST = /^(?:(?:30|45|60|75|90|120|150|180)\s?[-–]\s?)?(?:30|45|60|75|90|120|150|180)\s?s$/i;
const AS_PAIR = /^\d+(?:[.,]\d+)?(?:\s?[-–]\s?\d+)?\s?s$/i;
const HELD = /(?:@|w\/|(?<!\p{L})(?:with|using|the|con|las?|of|de))\s*$/iu;
/** "3x12 r60" and "3x12 (r: 60)" */
const RESTED = /(?<!\p{L})r\s?[:=]?\s?$/iu;
/**
 * "Hammer curl 3x12, 90s" is a rest: a weight that is missing harms nobody, and one that was never meant may. Only where
 * another line has "35s" or "22s", which nobody rests, are they pairs of dumbbells.
 */
function restWhereUsual(lines: readonly PlanLine[]): readonly PlanLine[] {
  const pairs = lines.flatMap(({ marks }) =>
    marks.filter(({ tag, text }) => tag === 'load' && AS_PAIR.test(text)),
  );
  const areRests = pairs.every(({ text }) => AS_REST.test(text));
  return lines.map((line) => ({
    ...line,
    marks: line.marks.map((mark, index, all): Mark => {
      const ahead = line.text.slice(0, mark.start);
      const isRest =
        mark.tag === 'load' &&
        all.slice(0, index).some(({ tag }) => tag === 'reps') &&
        !all.some(({ tag }) => tag === 'rest') &&
        ((areRests && pairs.includes(mark) && !HELD.test(ahead)) ||
          (/^\d+\s?s?$/i.test(mark.text) && RESTED.test(ahead)));
      return isRest ? { ...mark, tag: 'rest' } : mark;
    }),
  }));
}

/** What a number means by itself is open, and what the others of its plan mean isn't: people write alike what is alike. */
export function settleAmounts(own: readonly PlanLine[]): readonly PlanLine[] {
  const lines = restWhereUsual(own);
  const forms = listForms(lines);
  const areTurned = lines.some(isTurned);
  const areShares =
    lines.some(({ text }) => IN_SHARES.test(text)) && !lines.some(({ text }) => IN_UNITS.test(text));
  return countAlike(lines)
    .map(numberLines)
    .map((line) => ({
      ...line,
      marks: line.marks.map((mark) => ({ ...mark, tag: forms.get(formOf(line, mark) ?? '') ?? mark.tag })),
    }))
    .map((line) => (areTurned ? turnSets(line) : line))
    .map((line) => (areShares ? inShares(line) : line));
}
