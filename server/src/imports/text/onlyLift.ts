import { HAS_SETS } from '../lines/planLines.ts';
import type { IsExercise } from '../sets/Reading.ts';
import { saysOnlySets } from '../sets/readSets.ts';
import { findName } from './splitExercises.ts';

const TRAINING_MAX =
  /\b(?:tm|(?:training )?max|1rm)\s*(?:[:=]|is|of)?\s*\d{2,3}(?:[.,]\d)?\s*(?:kgs?|lbs?)?/i;

/** Of "Press (TM 60)" and "squat cycle, your max is 120" the lift's maximum as "(TM 60)" and "(1RM 120)", and what else is said. */
export function partMax(line: string): { max: string; others: string } {
  const [found = ''] = TRAINING_MAX.exec(line) ?? [];
  return {
    max: found && `(${found.replace(/^max(?:\s+(?:is|of))?/i, '1RM')})`,
    others: line.replace(found, ''),
  };
}

/** What "Squat program (max 120 kg)" is for, with what its percentages are of. Empty for other plans. */
const findOnlyLift = (text: string, isExercise: IsExercise): string =>
  text
    .trim()
    .split('\n')
    .map((written) => {
      const line = written.replace('5/3/1', '');
      const { max, others } = partMax(line);
      const name = HAS_SETS.test(line) ? undefined : findName(others, isExercise);
      return name && `${name} ${max}`.trim();
    })
    .find(Boolean) ?? '';

/** Names the lift of "6x6 @ 70%" and "60 kg 4x8, then close grip 3x10" in a plan that is for one. */
export function createLiftNamer(text: string, isExercise: IsExercise): (line: string) => string | undefined {
  let lift: string | undefined;
  return (line) => {
    const [sets = ''] = line.split(/\s*[,;]\s+/);
    if (!/^\W*\d/.test(sets) || !saysOnlySets(sets) || /rest|break|pausa|descans/i.test(sets))
      return undefined;
    lift ??= findOnlyLift(text, isExercise);
    return lift && `${lift} ${line}`;
  };
}
