import { cleanLine } from '../lines/planLines.ts';
import type { IsExercise } from '../sets/Reading.ts';
import { findName } from './splitExercises.ts';

/** "10 swings", but not "10 min easy" */
const COUNTED =
  /^\d{1,3}\s+(?!(?:s|secs?|seg|min|m|km?|x|sets|series|reps|days|weeks|semanas)\w*\s)\p{L}{3}/iu;
const LONGEST_LINE = 200;

/** "-", "3." and "🌸" mark what is listed. */
const MARK = /^\s*(\p{Extended_Pictographic}|[-•·*](?=\s)|\d{1,2}(?=[.)]\s))/u;
const markOf = (line = ''): string | undefined => MARK.exec(line)?.[1]?.replace(/\d+/, '1');

/** Whether a line stands in a list of exercises and is written as they are. There it needn't name a known one. */
export function isAmongExercises(lines: readonly string[], index: number, isExercise: IsExercise): boolean {
  const textAt = (place: number) => cleanLine((lines[place] ?? '').slice(0, LONGEST_LINE));
  const mark = markOf(lines[index]);
  const isCounted = COUNTED.test(textAt(index));
  const isAlike = (place: number) =>
    mark ? markOf(lines[place]) === mark : (isCounted ? COUNTED : /\d/).test(textAt(place));
  const [above, below] = [-1, 1].map((step) => {
    for (let place = index + step; isAlike(place); place += step)
      if (/\d/.test(textAt(place)) && findName(textAt(place), isExercise)) return true;
    return false;
  });
  return isCounted || mark ? Boolean(above || below) : Boolean(above && below);
}
