/*
 * Reads the amounts of rules and weeks a second time and passes lines of other roles through
 * unchanged. Where an effort turns out to be a plain count of repetitions, the marks from there to
 * the next week, exercise, "of" or "same" are replaced by what a few patterns find in that stretch
 * of text. Number words are joined to their "sets" or "reps" afterwards, so that the newly read
 * marks are included.
 */
import { joinMarks } from './putMark.ts';
import type { Mark, MarkedLine, Tag } from './tags.ts';

const COUNT = String.raw`(?:\d{1,2}(?:\s*[-–]\s*\d{1,2})?|one|two|three|four|five|six|una?|dos|tres|cuatro|cinco|seis)`;
/** What clauses such as "weeks 3-4 8 reps, +5 kg" are made of. */
const AMOUNTS: readonly (readonly [tag: Tag, words: RegExp])[] = [
  ['week', /(?<!\p{L})(?:we?e?ks?|semanas?)\s*\d{1,2}(?:\s*(?:-|–|to|and|&|a|y)\s*\d{1,2})?(?!\d)/giu],
  [
    'step',
    /(?:\+\s*|(?<!\p{L})(?:add|up|subiendo|sumando|sube|suma)\s+)\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?|%)|(?<![\p{L}\d.,])\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?)\s+(?:more|heavier|m[aá]s)(?!\p{L})/giu,
  ],
  ['reps', /(?<![\d.,-])\d{1,2}(?:\s*[-–]\s*\d{1,2})?\s*(?:reps?|repeticiones)(?!\p{L})/giu],
  ['sets', /(?<![\d.,-])\d{1,2}\s*(?:sets|series)(?!\p{L})/giu],
];

function readAmounts(text: string, from: number, to: number): Mark[] {
  const found: Mark[] = [];
  for (const [tag, words] of AMOUNTS)
    for (const { 0: said, index } of text.slice(from, to).matchAll(words)) {
      const [start, end] = [from + index, from + index + said.length];
      // Earlier patterns win where two overlap. "weeks 3-4 8 reps, +5 kg" gives a week at 0 to 9,
      // a step at 18 to 23 and reps at 10 to 16, found in that order and so sorted below.
      if (!found.some((one) => one.start < end && one.end > start))
        found.push({ tag, text: said, start, end });
    }
  return found.toSorted((one, other) => one.start - other.start);
}

const TELLS_REPS = /\d\s*(?:reps?|repeticiones)(?!\p{L})/iu;
/**
 * One such word anywhere in the line leaves all its efforts as they are.
 */
const IN_RESERVE =
  /(?<!\p{L})(?:rpe|rir|reserve|tank|left|short|shy|away|failure|spare|reserva|rec[aá]mara|fallo|sobr\p{L}+|quede\p{L}*|could|can\s+do|pued[ae]s|podr\p{L}+|cuest\p{L}*|hard|tough|[uú]ltim\p{L}+|last)(?!\p{L})/iu;
const ENDS: ReadonlySet<Tag> = new Set(['week', 'of', 'exercise', 'same']);

/** "At 5 reps" tells no effort, and "with 5 reps left" does. */
function countReps({ text, marks }: Pick<MarkedLine, 'text' | 'marks'>): readonly Mark[] {
  const at = marks.findIndex(({ tag, text: said }) => tag === 'effort' && TELLS_REPS.test(said));
  if (at < 0 || IN_RESERVE.test(text)) return marks;
  const next = marks.findIndex(({ tag }, index) => index > at && ENDS.has(tag));
  const behind = next < 0 ? marks.length : next;
  // Reading starts at the end of the mark before, so that unmarked words ahead of the effort are
  // read too.
  const own = readAmounts(text, marks[at - 1]?.end ?? 0, marks[behind]?.start ?? text.length);
  // The rest is shorter, so this ends. It begins with one of ENDS, so a later effort has a mark
  // before it and reading never goes back to 0.
  return [...marks.slice(0, at), ...own, ...countReps({ text, marks: marks.slice(behind) })];
}

/**
 * The whole mark must be a count, so "two" is joined to "sets" but "two heavy" is not.
 */
const ONLY_COUNT = new RegExp(`^${COUNT}$`, 'iu');
const COUNTED: ReadonlySet<Tag> = new Set(['sets', 'reps', 'rounds']);

/** "Two" and "sets" are one. */
const joinCounts = (line: MarkedLine): readonly Mark[] =>
  joinMarks(line, (before, { tag, text }) =>
    COUNTED.has(tag) && /^\p{L}+$/u.test(text) && ONLY_COUNT.test(before.text) ? tag : undefined,
  );

/** What a rule or a week counts, where its words were taken for something else. */
export const rereadAmounts = (line: MarkedLine): MarkedLine =>
  line.role === 'rule' || line.role === 'week'
    ? [countReps, joinCounts].reduce((held, read) => ({ ...held, marks: read(held) }), line)
    : line;
