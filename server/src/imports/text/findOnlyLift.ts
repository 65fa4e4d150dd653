import { HAS_SETS } from '../lines/planLines.ts';
import type { IsExercise } from '../sets/Reading.ts';
import { findName } from './splitExercises.ts';

export const TRAINING_MAX = /\b(?:tm|(?:training )?max|1rm)\s*[:=]?\s*\d{2,3}(?:[.,]\d)?\s*(?:kgs?|lbs?)?/i;

/** What "Squat program (max 120 kg)" is for, with what its percentages are of. Empty for other plans. */
export const findOnlyLift = (text: string, isExercise: IsExercise): string =>
  text
    .trim()
    .split('\n')
    .map((written) => {
      const line = written.replace('5/3/1', '');
      const name = HAS_SETS.test(line) ? undefined : findName(line.replace(TRAINING_MAX, ''), isExercise);
      const [max] = TRAINING_MAX.exec(line) ?? [];
      return name && max ? `${name} (${max.replace(/^max/i, '1RM')})` : name;
    })
    .find(Boolean) ?? '';
