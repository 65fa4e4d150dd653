/*
 * Decides for each line of a plan whether weights beside lifts are maxima (`best`) or loads to
 * lift (`load`), and rewrites tags, roles and marks to match. `mendMaxes` first looks for loads in
 * percent across the whole plan, then sends the lines through `markTest` and `markOnly`, and last
 * through a step that carries `areMaxes` from one line to the next, so lines must come in the
 * order of the plan. Lines taken for maxima go to `listMaxes`, which pairs names with numbers, and
 * then to `partMaxes`, which may split one line into one for each lift.
 */
import { anyOf } from '@corvanta/shared/src/text/anyOf';
import { hasTag } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS, type Tag } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';

/** What people call the lifts that they know their maxima of. */
const LIFTS: readonly (readonly [name: string, called: string])[] = [
  ['squat', String.raw`s|sq|bs|(?:back\s+)?squats?|sentadillas?`],
  ['bench press', String.raw`b|bp|bench(?:\s+press)?|(?:press\s+(?:de\s+)?)?banca`],
  ['deadlift', String.raw`d|dl|dead(?:lift)?s?|pm|(?:peso\s+)?muerto`],
  ['overhead press', String.raw`ohp|(?:overhead\s+|strict\s+)?press|(?:press\s+)?militar`],
  ['snatch', String.raw`sn|snatch|arranque|arrancada`],
  ['clean and jerk', String.raw`c\s*[&+]\s*j|cj|clean\s*(?:&|\+|and)\s*jerk|env[ií]on|dos\s+tiempos`],
  ['front squat', String.raw`fs|front\s+squats?|sentadilla\s+frontal`],
];
/**
 * The order matters: `partMaxes` gives the first number to the first entry, and so on.
 */
const MEET: readonly (readonly [name: string, words: RegExp])[] = [
  ['squat', /squat|sentadilla/i],
  ['bench press', /bench|banca/i],
  ['deadlift', /dead|muerto/i],
];
/**
 * Two or three digits, so "squat 5" gives no maximum. The lookahead keeps "1500" from being read
 * as 150.
 */
const NUMBER = String.raw`\d{2,3}(?:[.,]\d{1,2})?(?![.,]?\d)(?:\s*(?:kgs?|kilos|lbs?|pounds)(?!\p{L}))?`;
/**
 * Without the letter checks on both sides, the short "s" or "b" would match inside ordinary words.
 */
const LIFT = String.raw`(?<!\p{L})(?<lift>${LIFTS.map(([, called]) => called).join('|')})(?!\p{L})`;
/**
 * "squat 100 x 5" is a set and "squat 80%" a share, so neither is a maximum.
 */
const MAX = String.raw`(?<max>${NUMBER})(?!\s*(?:%|[x×]))`;
/** "Squat now 150" and "60 kg squat, 40 bench" */
const PAIRS: readonly RegExp[] = [
  new RegExp(String.raw`${LIFT}[\s:=@-]{1,3}(?:(?:is|are|now|still|at|es|son|ahora)\s+){0,2}${MAX}`, 'giu'),
  new RegExp(String.raw`(?<!\d)${MAX}\s+(?:(?:on|for|en|de)\s+)?(?:(?:the|la|el)\s+)?${LIFT}`, 'giu'),
];

const SAYS_MAX =
  /(?<!\p{L})(?:max(?:es|ima|imum)?|m[aá]xim[oa]s?|[1e]?-?1?\s?rms?|tms?|prs?|pbs?|best|mejor\p{L}*|marcas?|percent\p{L}*|porcentajes?)(?!\p{L})/iu;
const STARTS =
  /(?<!\p{L})(?:(?:you|u)\s+did|start\p{L}*|begin\p{L}*|empie\p{L}+|empez\p{L}+|inici\p{L}+)(?!\p{L})/iu;

const toName = (called: string): string =>
  LIFTS.find(([, words]) => new RegExp(`^(?:${words})$`, 'iu').test(called))?.[0] ?? called;

/**
 * A text that is just "1RM" has no number of its own, and a digit with "%" behind it is a share.
 */
const isNumber = ({ tag, text }: Mark): boolean =>
  (tag === 'best' || tag === 'load') && /\d(?!.*%)/.test(text.replace(/^1\s?rms?$/i, ''));
const LEAST_LISTED = 2;

/** The lifts of a list, each with its number. */
function findPairs(text: string): Mark[] {
  // Both word orders are tried and the one with more pairs wins, the lift-first one on a tie.
  // "squat 100 bench 80 deadlift 120" gives three pairs lift first, but two as "100 bench" and "80
  // deadlift".
  const [first = [], other = []] = PAIRS.map((pair) =>
    [...text.matchAll(pair)].flatMap(({ 0: all, index, groups }): Mark[] => {
      const { lift = '', max = '' } = groups ?? {};
      const isFirst = all.startsWith(lift);
      const end = index + all.length;
      // Name and number are the outer ends of the match, so the words between need no measuring:
      // "Squat now 150" ends at 13, which puts the number at 10 to 13.
      const name = { start: isFirst ? index : end - lift.length, end: isFirst ? index + lift.length : end };
      const number = { start: isFirst ? end - max.length : index, end: isFirst ? end : index + max.length };
      const marks: Mark[] = [
        { tag: 'exercise', text: toName(lift), ...name },
        { tag: 'best', text: max, ...number },
      ];
      // Marks must stay in the order of the text.
      return isFirst ? marks : marks.toReversed();
    }),
  );
  return other.length > first.length ? other : first;
}

/** "SQ 130 / BP 72.5 / DL 150" and "(S 180, B 120)" name lifts in short, as nobody does elsewhere. */
function listMaxes(line: PlanLine, tag: 'best' | 'load'): PlanLine {
  const maxes = findPairs(line.text).map((mark): Mark => (mark.tag === 'best' ? { ...mark, tag } : mark));
  // Each pair is two marks. With fewer pairs than the numbers already marked, a rewrite would lose
  // some, so the line stays as it is.
  const isWhole = maxes.length / 2 >= Math.max(LEAST_LISTED, line.marks.filter(isNumber).length);
  const [first, last] = [maxes[0], maxes.at(-1)];
  if (!isWhole || !first || !last) return line;
  // Marks inside the span of the pairs give way to them, and those outside stay unless their tag
  // is in `LISTED`.
  const others = line.marks.filter(
    (mark) => !LISTED.includes(mark.tag) && (mark.end <= first.start || mark.start >= last.end),
  );
  return {
    ...line,
    role: line.role === 'talk' ? 'rule' : line.role,
    marks: [...others, ...maxes].toSorted((one, other) => one.start - other.start),
  };
}
const LISTED: readonly Tag[] = ['best', 'load', 'day'];

/**
 * Exactly three numbers of two or three digits. "70/75/80%" fails on its last sign.
 */
const ROW = /(?<!\d)\d{2,3}(?:[.,]\d)?(?:\s*[/,]\s*\d{2,3}(?:[.,]\d)?){2}(?![\d%])/;
/** "140 / 82.5 / 165 for squat, bench, deadlift" are three maxima. Without names they come in the order of every meet. */
function partMaxes(line: PlanLine, lines: readonly PlanLine[]): readonly PlanLine[] {
  const { 0: row = '', index: start = 0 } = ROW.exec(line.text) ?? {};
  const found: Mark = { tag: 'best', text: row, start, end: start + row.length };
  const marked = line.marks.filter(isNumber);
  // "1RMs are 140/100/180."
  const [best, ...others] = marked.length === 0 && row && SAYS_MAX.test(line.text) ? [found] : marked;
  // The 1 of "1RM" would otherwise count as a weight.
  const said = best?.text.replaceAll(/1\s?rm/gi, '') ?? '';
  // A comma before one or two last digits is a decimal, as in "82,5", and before three it parts
  // numbers, as in "140,100,180".
  const numbers = said.match(/\d+(?:[.,]\d{1,2}(?!\d))?/g) ?? [];
  if (!best || others.length > 0 || numbers.length < LEAST_LISTED || said.includes('%')) return [line];
  const named = line.marks.filter(({ tag }) => tag === 'exercise');
  // Assumed lifts have no words in the text, so their marks are empty and sit where the numbers
  // start.
  const lifts =
    named.length === 0 && numbers.length === MEET.length
      ? MEET.map(([text]): Mark => ({ tag: 'exercise', text, start: best.start, end: best.start }))
      : named;
  // Numbers go to lifts by position, which needs as many of one as of the other.
  if (lifts.length !== numbers.length) return [line];
  // A unit written once holds for all: "140/100/180 kg" becomes "140 kg", "100 kg" and "180 kg".
  const [unit = ''] = /(?:kg|kilos|lbs?|pounds)(?!\p{L})/iu.exec(said) ?? [];
  const maxes = lifts.flatMap((lift, index) => {
    const words = named.length === 0 ? MEET[index]?.[1] : undefined;
    // A lift that was assumed, not named, must occur in some line that isn't talk, or its maximum
    // is dropped.
    const isDone = !words || lines.some(({ text, role }) => role !== 'talk' && words.test(text));
    const max: Mark = { ...best, tag: 'best', text: `${numbers[index]} ${unit}`.trim() };
    // The sort is stable, so an empty lift mark stays ahead of the number that starts at the same
    // place.
    const marks = [lift, max].toSorted((one, other) => one.start - other.start);
    return isDone ? { ...line, marks } : [];
  });
  return maxes.length > 0 ? maxes : [line];
}

const OPENERS = /^\W*(?:\p{L}+\s+)?(?:openers?|(?:first|opening)\s+attempts?)(?!\p{L})/iu;
/** "Openers 180 / 115 / 215" are for the meet, and nothing to do before it. */
const isOfMeet = ({ text, marks }: PlanLine): boolean =>
  OPENERS.test(text) &&
  !hasTag({ marks }, 'reps', 'sets', 'day') &&
  (text.match(/\d{2,3}(?:[.,]\d)?/g) ?? []).length >= LEAST_LISTED;

/** "Work up to a new max" */
export const TRIES_MAX = new RegExp(
  anyOf`
    (?<!\p{L})max\s+out(?!\p{L})
    (?:(?:work|build)\s+up\s+to\s+(?:an?\s+)?)?(?<!\p{L})(?:(?:new|nuevo)|(?:test|try|find|attempt|go\s+for|prob\p{L}+|prueba|busca\p{L}*)\s+(?:(?:the|your|an?|el|tu|un|new)\s+)*)\s*(?:max(?:es|imum)?|1\s?rms?|prs?|m[aá]ximos?)(?!\p{L})
  `,
  'iu',
);

const ONE_MAX = new RegExp(
  String.raw`${LIFT}\s+(?:training\s+)?(?:max|1\s?rm|tm|pr|pb)\s*(?:is|=|:|es)?\s*${MAX}`,
  'iu',
);
/** "Bench max is 225" above all else names no plan. */
function markOnly(line: PlanLine): PlanLine {
  const found = line.role === 'title' && !hasTag(line, 'best') ? ONE_MAX.exec(line.text) : null;
  const { lift = '', max = '' } = found?.groups ?? {};
  if (!found) return line;
  // The match begins with the lift and ends with the number, so both marks are measured from its
  // ends.
  const [start, end] = [found.index, found.index + found[0].length];
  const marks: Mark[] = [
    { tag: 'exercise', text: toName(lift), start, end: start + lift.length },
    { tag: 'best', text: max, start: end - max.length, end },
  ];
  return { ...line, role: 'rule', marks };
}

/** "Monday we try the max" is a day with a test, however it's marked. */
function markTest(line: PlanLine): PlanLine {
  const found =
    hasTag(line, 'week', 'day') && !hasTag(line, 'exercise', ...SETS) ? TRIES_MAX.exec(line.text) : null;
  if (!found) return line;
  const { 0: text, index: start } = found;
  const end = start + text.length;
  // Marks that overlap the phrase go, and the `step` mark that replaces them later makes
  // `mendMaxes` treat the line as done.
  const others = line.marks.filter((mark) => mark.end <= start || mark.start >= end);
  const test: Mark = { tag: 'step', text, start, end };
  return { ...line, marks: [...others, test].toSorted((one, other) => one.start - other.start) };
}

/** "Clean 110, jerk 105, squat 160" below lifts that are done in shares of them */
const listsMaxes = ({ marks }: PlanLine, lines: readonly PlanLine[]): boolean =>
  marks.length > 2 &&
  marks.every(({ tag, text }, index) =>
    index % 2 === 0 ? tag === 'exercise' : tag === 'load' && /^\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?)?$/i.test(text),
  ) &&
  lines.some((line) => {
    const [name] = line.marks.filter(({ tag }) => tag === 'exercise');
    const isShare = line.marks.some(({ tag, text }) => tag === 'load' && text.includes('%'));
    return isShare && marks.some(({ text }) => text.toLowerCase() === name?.text.toLowerCase());
  });

/** Numbers beside lifts are their maxima where a word says so or the plan counts in shares of them, and otherwise what to lift. */
export function mendMaxes(lines: readonly PlanLine[]): readonly PlanLine[] {
  const areShares = lines.some(({ marks }) =>
    marks.some(({ tag, text }) => tag === 'load' && text.includes('%')),
  );
  // Outside plans with shares, this stays true after a heading while lines bring numbers and
  // aren't work, and a line without numbers ends it.
  let areMaxes = areShares;
  return lines
    .map(markTest)
    .map(markOnly)
    .flatMap((line) => {
      if (areShares && listsMaxes(line, lines))
        return [
          {
            ...line,
            role: 'rule',
            marks: line.marks.map((mark) => (mark.tag === 'load' ? { ...mark, tag: 'best' } : mark)),
          },
        ];
      // This comes before any reading of maxima, or openers would be taken for them.
      if (isOfMeet(line)) return [{ ...line, role: 'talk', marks: [] }];
      // "Your numbers from Saturday: squat 92.5, bench 57.5" tells no Saturday.
      const isNamed = hasTag(line, 'week') && !(line.role === 'rule' && SAYS_MAX.test(line.text));
      const isDone = isNamed || hasTag(line, ...SETS, 'step') || (line.role === 'day' && hasTag(line, 'day'));
      // "My maxes:" is said once above all of them.
      areMaxes = areShares || SAYS_MAX.test(line.text) || (areMaxes && !isDone && line.marks.some(isNumber));
      // "I'm giving you 60 kg squat, 40 bench, 80 deadlift to start"
      const numbers = line.text.match(/\d+(?:[.,]\d+)?/g) ?? [];
      const isStart = STARTS.test(line.text);
      // Each number of the line must belong to a pair. This also comes before the test of
      // `areMaxes`, so starting weights stay loads in a plan that counts in shares.
      if (
        isStart &&
        line.role === 'rule' &&
        numbers.length > 2 &&
        findPairs(line.text).length / 2 === numbers.length
      )
        return [listMaxes(line, 'load')];
      // `partMaxes` leaves a line alone once `listMaxes` has marked several numbers in it.
      if (areMaxes) return isDone || isStart ? [line] : partMaxes(listMaxes(line, 'best'), lines);
      return [
        { ...line, marks: line.marks.map((mark) => (mark.tag === 'best' ? { ...mark, tag: 'load' } : mark)) },
      ];
    });
}
