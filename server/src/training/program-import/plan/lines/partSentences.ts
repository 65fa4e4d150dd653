import { cutLine, hasTag } from '../../marks/MarkedLine.ts';
import { AIMS } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';
import { saysMore } from '../facts/listRemarks.ts';
import { PERHAPS } from '../facts/Now.ts';

const SHORTENED = /(?<!\p{L})(?:min|mins|secs?|segs?|rep|approx|aprox|m[aá]x|kgs?)$/iu;

const AND = /,\s+(?:and|but|y|pero)\s+/giu;

/** "Warm up for 10 min before the intervals, and bring a head torch on Thursdays" says two things, and one of them of all days. */
export function partAdvice(line: PlanLine): PlanLine[] {
  const [end] = line.role === 'rule' ? [...line.text.matchAll(AND)].slice(-1) : [];
  if (!end) return [line];
  const [first, last] = [cutLine(line, 0, end.index), cutLine(line, end.index + end[0].length)];
  const isApart =
    hasTag(first, ...AIMS) &&
    !hasTag(first, 'day') &&
    last.marks.length > 0 &&
    last.marks.every(({ tag }) => tag === 'day') &&
    saysMore(last);
  return isApart ? [first, { ...last, isFurther: true }] : [line];
}

const OTHERS = /(?<!\p{L})(?:others?|rest|else|otr[oa]s|resto|dem[aá]s)(?!\p{L})/iu;
const NEXT_CLAUSE = /,\s+(?:(?:and|but|y|pero)\s+)?/giu;

/** "Add 2.5 kg to the squat each week, other lifts when you get all the reps" is no condition for the squat. */
export function partPerhaps(line: PlanLine): PlanLine[] {
  const perhaps = line.role === 'rule' ? PERHAPS.exec(line.text) : null;
  const ahead = line.text.slice(0, perhaps?.index ?? 0);
  const [end] = [...ahead.matchAll(NEXT_CLAUSE)].slice(-1);
  if (!perhaps || !end) return [line];
  const from = end.index + end[0].length;
  const [first, last] = [cutLine(line, 0, end.index), cutLine(line, from)];
  const isOfOthers =
    OTHERS.test(line.text.slice(from, perhaps.index)) ||
    last.marks.some(({ tag, start }) => tag === 'exercise' && start + from < perhaps.index);
  return isOfOthers && hasTag(first, 'step') && hasTag(first, 'often')
    ? [
        first,
        {
          ...last,
          text: line.text,
          isFurther: true,
          ...(!hasTag(last, 'step') && { role: 'talk', marks: [] }),
        },
      ]
    : [line];
}

/** "Have 5 min, then 5 x 50 m" rests before them. */
export function partPause(line: PlanLine): PlanLine[] {
  const [rest, next] = line.marks;
  const isAhead =
    line.role === 'work' &&
    rest?.tag === 'rest' &&
    next !== undefined &&
    /(?<!\p{L})(?:then|luego|despu[eé]s)(?!\p{L})/iu.test(line.text.slice(rest.end, next.start));
  return isAhead ? [{ ...cutLine(line, 0, rest.end), role: 'more' }, cutLine(line, next.start)] : [line];
}

/** "It goes up 5 kg. 3 min rest between sets" says two things, also without a capital letter. */
export function partSentences(line: PlanLine): PlanLine[] {
  const { text } = line;
  const ends = [...text.matchAll(/[.!?]\s+/g)]
    .map(({ 0: end, index }) => ({ index, next: index + end.length }))
    .filter(({ index, next }) => !SHORTENED.test(text.slice(0, index)) || /^\p{Lu}/u.test(text.slice(next)))
    .map(({ next }) => next);
  const starts = [0, ...ends];
  return starts
    .map((start, index) => cutLine(line, start, starts[index + 1]))
    .filter(({ marks }) => marks.length > 0);
}
