import type { IsExercise } from '../sets/Reading.ts';
import { findName } from './splitExercises.ts';

/** What somebody does for a time or a way, and the words that tell of it. */
const WAYS: readonly (readonly [string, RegExp])[] = [
  ['bike', /\b(?:bikes?|biking|cycling|rides?|turbo|spin(?:ning)?|ftp|bici(?:cleta)?|ciclismo)\b/gi],
  [
    'swimming',
    /\b(?:swim(?:ming)?|free(?:style)?|breaststroke|backstroke|nadar|nataci[oó]n|crol|braza|(?<=\d\s*m\s)espalda)\b/gi,
  ],
  ['rowing machine', /\b(?:row(?:er|ing)?|ergs?|remoerg[oó]metro)\b/gi],
  [
    'run',
    /\b(?:runs?|parkrun|running|jog(?:ging)?|walk(?:ing)?|track|fartlek|rodaje|tirada|correr|carrera|trote|trotar|trotando|corriendo|caminando|pista)\b/gi,
  ],
];
/** All of them are also done so, but who says no more runs. */
const MANNERS =
  /\b(?:sprints?|strides?|(?:up|down)?hills?|cuestas?|rectas?|progresi(?:ones|vos)|(?:zone|zona)\s*\d|z\d|(?<=\d[05]0?\s*m?\s+)(?:kick|pull|drills?)(?![\s-]*ups?))\b/gi;

export const listWays = (text: string): string[] =>
  WAYS.flatMap(([way, words]) => (text.search(words) < 0 ? [] : way));
/** "Swimming" for "6x100 m freestyle" */
export const findWay = (text: string): string | undefined =>
  listWays(text)[0] ?? (IN_WATTS.test(text) ? 'bike' : undefined);
/** "3x10 min at 215 W" */
const IN_WATTS = /\d\s*(?:w|watts?|vatios)(?![\p{L}/])/iu;

const LONGEST_SESSION = 12;

/** How all of a text is done that asks for nothing else. */
export function findOnlyWay(text: string, isExercise: IsExercise): string | undefined {
  const lines = text.split('\n').filter((line) => /\d/.test(line));
  const isSession = lines.length <= LONGEST_SESSION && !lines.some((line) => asksForOther(line, isExercise));
  return isSession ? (findWay(text) ?? (text.search(MANNERS) >= 0 ? 'run' : undefined)) : undefined;
}

const IN_SETS = /\d\s*(?:kgs?|lbs?|%|reps?)(?!\p{L})/iu;
/** "5 min stretching" and "Stretch: calves 30 s", but not "stretch after" */
const STRETCHES =
  /\d\s*\p{L}+\s+(?:(?:of|de)\s+)?(?:stretch|estira|mobility|movilidad|foam)|^\W*(?:stretch|estira).*\d/iu;

/** Whether a line names something that isn't done for a time or a way alone. */
export function asksForOther(line: string, isExercise: IsExercise): boolean {
  return (
    IN_SETS.test(line) ||
    STRETCHES.test(line) ||
    withoutWays(line)
      .split(/[^\p{L}\s-]+/u)
      .some((part) => findName(part, isExercise))
  );
}

/** What else is said, with commas in their place. */
export const withoutWays = (line: string): string =>
  [...WAYS.map(([, words]) => words), MANNERS].reduce((left, words) => left.replaceAll(words, ','), line);
