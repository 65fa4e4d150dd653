import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { codesOf, findStrained } from './toPreferences.ts';
import { readRequestWords } from './words/readRequestWords.ts';
import { readSore } from './words/readSore.ts';
import { isUnwantedName } from './words/refusals.ts';

/** The exercises that somebody didn't want in what they said before. "At home" brings no squats back. */
export function listRefused(exercises: readonly Exercise[], said: readonly string[]): string[] {
  const refused = said.flatMap((sentence) => {
    const { injuries, rest } = readSore(sentence);
    const words = readRequestWords(rest, exercises);
    return [
      ...words.unwanted,
      ...exercises.filter((one) => isUnwantedName(one.exerciseName, words.unwantedNames)),
      ...findStrained(exercises, injuries, words),
    ];
  });
  return codesOf([...new Set(refused)]);
}
