import { type Phrase, phrase } from '../../../localization/phrase.ts';
import type { ExerciseSet } from '../../measurements/WorkoutDataEntry.ts';
import { getDisplaySetNumber } from './setNumbers.ts';
import { specialSetName } from './specialSetNames.ts';

/** What is said of a set: the number that it shows, or its kind where it shows none. */
export function nameOfSet(sets: readonly ExerciseSet[], index: number): Phrase {
  const number = getDisplaySetNumber(sets, index);
  const kind = number === null ? specialSetName(sets[index]?.setType) : undefined;
  return kind ?? phrase('Set {number}', { number: number ?? index + 1 });
}
