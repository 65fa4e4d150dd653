/*
 * Gives day heads to plans that tell their workouts apart only in words. One pass looks for a line
 * such as "alternate these two" and puts a head above each of two lists; the other rewrites heads
 * that say how often a list is done. Both build their heads with the same helper, and both hand
 * back the very array they were given when the pattern does not hold.
 */
import type { Mark } from '../../marks/tags.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import { EVERY_OTHER, SPREAD, WEEKDAY_NAMES } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

/**
 * The lookahead at the end turns down "alternate both arms", which tells how one exercise is done
 * and not that two lists take turns.
 */
const IN_TURN =
  /^\W*(?:altern\p{L}*|rotate|switch|go\s+between)\s+(?:\p{L}+\s+){0,2}(?:these|the\s+two|both|them|los\s+dos|las\s+dos|estos|estas)(?!\p{L}|\s+(?:arms?|legs?|sides?|hands?|feet|piernas|brazos|lados))/iu;
const LEAST_WORK = 2;

const toHead = (tag: 'day' | 'title', text: string): PlanLine => {
  const mark: Mark = { tag, text, start: 0, end: text.length };
  return { role: 'day', text, marks: [mark], isApart: true, depth: 0 };
};

/** "Alternate these two" below two lists without any heads: each of them is a workout. */
export function partWorkouts(lines: readonly PlanLine[]): readonly PlanLine[] {
  if (!lines.some(({ role, text }) => role !== 'work' && IN_TURN.test(text))) return lines;
  if (lines.some(({ role }) => role === 'day' || role === 'week' || role === 'part')) return lines;
  const starts = lines.flatMap((line, index) => {
    // A list runs up to the next line that stands apart or is no work, or to the end of the plan.
    // Of five work lines where the first and the fourth stand apart, the lists have 3 and 2 lines.
    const end = lines.findIndex(({ role, isApart }, at) => at > index && (isApart || role !== 'work'));
    const count = (end < 0 ? lines.length : end) - index;
    return line.role === 'work' && line.isApart && count >= LEAST_WORK ? index : [];
  });
  if (starts.length !== 2) return lines;
  return lines.flatMap((line, index) => {
    const place = starts.indexOf(index);
    // The head now stands apart in place of the first exercise. If both did, a pass that cuts at
    // isApart would part the head from its list.
    return place < 0 ? line : [toHead('title', `Workout ${'AB'[place]}`), { ...line, isApart: false }];
  });
}

/**
 * LEAD and END are anchored, so a head says nothing but how often, save for filler words and one
 * bracket: "squat every day" is none.
 */
const LEAD = String.raw`^\W*(?:(?:do|please|these|this|exercises|haz|hacer)\s+)*`;
const END = String.raw`(?:\s*\([^()]*\))?\W*$`;
const DAILY = new RegExp(
  `${LEAD}(?:every\\s*day|daily|each\\s+day|todos\\s+los\\s+d[ií]as|cada\\s+d[ií]a|a\\s+diario)${END}`,
  'iu',
);
const OFTEN = new RegExp(
  `${LEAD}(?:${EVERY_OTHER.source}|(?:twice|dos\\s+veces|(\\S+)\\s*(?:x|times|days|veces|d[ií]as))\\s+(?:an?|per|por|a\\s+la)\\s+(?:week|semana))${END}`,
  'iu',
);

/** "3 times a week:" leaves days between. */
function readSpread(text: string): string {
  // "3 times a week" looks up SPREAD[3], whose day numbers start at 1, hence the day - 1. Without
  // an entry, or for every other day, the joined names are empty and the text stays as the head.
  const [count = 0] = listNumbers(inDigits(text));
  const days = EVERY_OTHER.test(text) ? [] : (SPREAD[count] ?? []);
  return days.map((day) => WEEKDAY_NAMES[day - 1]).join(', ') || text;
}

/** "Every day:" and "every other day:" above lists of exercises are for days of their own. */
export function partByOften(lines: readonly PlanLine[]): readonly PlanLine[] {
  const isHead = ({ role, text }: PlanLine, index: number) =>
    role !== 'work' && lines[index + 1]?.role === 'work' && (DAILY.test(text) || OFTEN.test(text));
  const heads = lines.filter(isHead);
  const hasBoth = heads.some(({ text }) => DAILY.test(text)) && heads.some(({ text }) => OFTEN.test(text));
  if (!hasBoth) return lines;
  return lines.map((line) =>
    heads.includes(line)
      ? { ...toHead('day', DAILY.test(line.text) ? 'Every day' : readSpread(line.text)), depth: line.depth }
      : line,
  );
}
