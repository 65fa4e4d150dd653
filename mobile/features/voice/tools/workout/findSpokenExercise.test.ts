/*
 * Checks the spoken search against the whole built catalogue: each name is put in the plural,
 * normalized like speech, and must lead back to its own exercise. The content must have been built
 * before, since the catalogue is read from disk while the module loads.
 */
import { readFileSync } from 'node:fs';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { pluralizeOneWord } from '@corvanta/shared/src/training/exercises/name-parser/nameWords';
import { normalizeSpoken } from '@corvanta/shared/src/text/spoken/normalizeSpoken';
import { expect, test } from 'vitest';
import { createSpokenSearch } from './findSpokenExercise';

const exercises = JSON.parse(
  readFileSync(new URL('../../../../../.build/content/exercises.json', import.meta.url), 'utf8'),
) as Exercise[];

test('every exercise of the catalogue is found by its plural', () => {
  const find = createSpokenSearch(
    exercises.map(({ exerciseCode, exerciseName, popularityRating }) => ({
      exerciseCode,
      exerciseName,
      popularityRating: popularityRating ?? 0,
    })),
  );
  // Misses are gathered as "spoken: found" instead of stopping at the first, so one failing run
  // lists them all.
  const missed = exercises.flatMap(({ exerciseName }) => {
    if (/ I+$/.test(exerciseName)) return []; // "Warrior II" has no plural
    const spoken = normalizeSpoken(pluralizeOneWord(exerciseName));
    const found = find(spoken)?.exerciseName;
    return found === exerciseName ? [] : `${spoken}: ${found}`;
  });
  expect(missed).toEqual([]);
});
