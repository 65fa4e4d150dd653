import {
  computeTokenCorrectionScore,
  MAX_CORRECTION_SCORE,
} from '../exercises/search/computeTokenCorrectionScore.ts';
import { createExerciseNameParser } from '../exercises/name-parser/ExerciseNameParser.ts';
import { splitWords } from '../exercises/search/normalizeName.ts';
import type { ExerciseSearchRow } from '../exercises/search/rankExerciseSearchRows.ts';
import { normalizeExerciseNameCanonical } from '../exercises/search/searchWords.ts';

export interface NameMatch<Row> {
  row: Row;
  /** From 0 to 1. */
  confidence: number;
  /** The exercise has all the words that were written, and maybe more of them. */
  hasAllWords: boolean;
}

/** Words beyond those that were written make another exercise likelier. */
const EXTRA_WORD = 0.25;
/** Below it, hardly a letter is alike, and nobody wants to be asked. */
const LEAST_CONFIDENCE = 0.4;
/** Of the words that were written, with a slip or two in their letters. */
const ALL_BUT_MISTYPED = 0.8;
/** "Log" and "leg" are two words, and not one with a slip, and so are "set" and "stretch", and "core" and "corpse". */
const SHORT_WORD = 4;
const OTHER_WORD = 0.5;
const ONE_OF_FIVE = 0.2;

/** Finds the exercise that a source means by a name, and tells how sure that is. */
export function createExerciseMatcher<Row extends ExerciseSearchRow>(
  search: (name: string) => readonly Row[],
) {
  const parser = createExerciseNameParser();
  const find = (name: string): NameMatch<Row> | null => {
    const written = name.replace(OF_ONE_SIDE, '').replaceAll(ONCE_MORE, '');
    const standard = parser.parse(written).standardized;
    const words = splitWords(standard);
    // "Paused bench press" is at least a bench press.
    const shorter = words.map((_word, index) => words.slice(index + 1).join(' '));
    let row: Row | undefined;
    for (const name of [written, standard, ...shorter]) row ??= findCalled(search(name), name);
    if (!row) return null;
    const names = splitNames(row.search_names);
    const meant = normalizeExerciseNameCanonical(written);
    if (OTHERS.has(meant) && !names.includes(meant)) return null;
    if (hasOtherTool(meant, names)) return null;
    const compare = (extraWord: number) =>
      Math.max(
        ...[written, standard].map((name) =>
          compareNames(normalizeExerciseNameCanonical(name), names, extraWord),
        ),
      );
    const confidence = compare(EXTRA_WORD);
    return confidence < LEAST_CONFIDENCE
      ? null
      : { row, confidence, hasAllWords: compare(0) >= ALL_BUT_MISTYPED };
  };
  // A plan names the same exercises in every week.
  const found = new Map<string, NameMatch<Row> | null>();
  return (written: string): NameMatch<Row> | null => {
    const known = found.get(written);
    if (known !== undefined) return known;
    const match = find(written);
    found.set(written, match);
    return match;
  };
}

/** "Weighted chin-ups" are the exercise of this name, though another is also called so. */
function findCalled<Row extends ExerciseSearchRow>(rows: readonly Row[], name: string): Row | undefined {
  const wanted = normalizeExerciseNameCanonical(name);
  return (
    rows.find((row) => normalizeExerciseNameCanonical(row.exercise_name_normalized) === wanted) ?? rows[0]
  );
}

/** "Clean and press, left" */
export const OF_ONE_SIDE = /,\s*(?:left|right|izquierd[ao]|derech[ao])$/iu;
/** "Warm-up treadmill" is what the same day does once more. */
const ONCE_MORE = /^(?:warm-up|cool-down)\s+|\s+(?:to finish|para calentar|para terminar)$/giu;

const TOOLS = /\b(?:barbell|dumbbell|kettlebell|cable|machine|band)\b/;
/** An "external rotation" is done with a cable, and one with a dumbbell is another. */
function hasOtherTool(written: string, names: readonly string[]): boolean {
  const [tool] = TOOLS.exec(written) ?? [];
  const [own = ''] = names;
  return tool !== undefined && TOOLS.test(own) && !names.some((name) => name.includes(tool));
}

const splitNames = (searchNames: string) =>
  searchNames.split(';').filter(Boolean).map(normalizeExerciseNameCanonical);

/** "Static quads" have a muscle in common with a leg extension, and no more. */
const MUSCLES = new Set(
  'quad quads glute glutes calf calves hamstring hamstrings hip hips knee ankle heel leg legs arm shoulder neck chest back toe foot wrist single seated stand standing side stretch'.split(
    ' ',
  ),
);

/** People mean something else by these than the exercise that is called alike. */
const OTHERS = new Set([
  'straight leg raise',
  'pendulum swing',
  'burpee broad jump',
  'competition',
  'comp',
  'competicion',
  'torneo',
  'hip opener',
  'hip stretch',
  'heel to toe standing',
  'cross train',
  'cross training',
  'hip thrust machine',
  'towel scrunch',
  'step touch',
  'ab crunch machine',
]);
/** One letter apart, and the opposite of each other. */
const OPPOSITES = [/^(in|ex)ternal$/, /^(in|de)cline$/, /^a(b|d)duct/];

function compareNames(written: string, names: readonly string[], extraWord: number): number {
  const words = splitWords(written);
  if (words.length === 0 || written === 'stretch' || written === 'stretching') return 0;
  const scores = names.map((name) => {
    const known = splitWords(name);
    const faults = words.map((word) => Math.min(...known.map((one) => wordFault(word, one))));
    const shared = words.filter((_word, index) => (faults[index] ?? 1) < OTHER_WORD);
    if (shared.length < words.length && shared.every((word) => MUSCLES.has(word))) return 0;
    if (faults.includes(1) && isOther(words, known)) return 0;
    const extra = Math.max(0, known.length - words.length);
    return 1 - faults.reduce((sum, fault) => sum + fault, 0) / words.length - extra * extraWord;
  });
  return Math.max(0, ...scores);
}

const GEAR = new Set(['barbell', 'dumbbell', 'kettlebell', 'cable', 'machine', 'band', 'biceps', 'triceps']);

/** What people hold in place of a weight. */
const HELD = new Set(['stick', 'broomstick', 'towel', 'ball']);

/** A "heel slide" is no "wall slide", though "bro curls" are dumbbell curls. */
function isOther(written: readonly string[], known: readonly string[]): boolean {
  const isIn = (word: string, words: readonly string[]) => words.some((one) => wordFault(one, word) < 1);
  const instead = known.filter((word) => !isIn(word, written));
  const missing = written.filter((word) => !isIn(word, known));
  // A rotation with a stick is none with a cable.
  if (missing.some((word) => HELD.has(word))) return true;
  const isExchanged = [GEAR, MUSCLES].some((kind) =>
    [missing, instead].every((words) => words.some((word) => kind.has(word))),
  );
  return isExchanged || instead.some((word) => !GEAR.has(word) && !MUSCLES.has(word));
}

function wordFault(typed: string, word: string): number {
  if (typed === word) return 0;
  if (areOpposite(typed, word)) return 1;
  const fault = computeTokenCorrectionScore(typed, word);
  // "Tandem" is no "banded": few mistype the first letter, and then nothing else.
  const isOfOtherLetters = typed[0] !== word[0] && fault > ONE_OF_FIVE;
  if (fault > MAX_CORRECTION_SCORE || isOfOtherLetters) return 1;
  const isOther =
    typed.length === word.length
      ? word.length <= SHORT_WORD && !hasSameLetters(typed, word)
      : (typed.length < SHORT_WORD || word.length > typed.length + (typed.length > SHORT_WORD ? 2 : 1)) &&
        !word.startsWith(typed) &&
        !word.endsWith(typed);
  return Math.max(isOther ? OTHER_WORD : 0.1, fault);
}

const areOpposite = (one: string, other: string) =>
  OPPOSITES.some((pair) => {
    const [side, otherSide] = [pair.exec(one)?.[1], pair.exec(other)?.[1]];
    return side && otherSide && side !== otherSide;
  });

const hasSameLetters = (one: string, other: string) =>
  one.split('').toSorted().join('') === other.split('').toSorted().join('');
