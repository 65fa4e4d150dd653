/*
 * Compares an exercise's name word by word with the names a watch knows. It tries the surest way
 * first: a fixed override, then a known name whose words all occur in the exercise, then a
 * category found likewise, and otherwise no name at all. The word sets of the table are built
 * once, when the module loads.
 */
import type { GarminExerciseMappingMatchEnum } from '@corvanta/shared/src/api/valueSets/garminExerciseMappingMatchEnum.generated';
import type { GarminExerciseMapping } from '@corvanta/shared/src/health/GarminSend';
import { KNOWN_OTHERWISE, WATCH_EXERCISES } from './watchExercises.table.ts';

/**
 * Case, punctuation, order and repeated words make no difference: "Pull-Up" and PULL_UP both
 * become PULL and UP.
 */
const wordsOf = (name: string) =>
  new Set(
    name
      .toUpperCase()
      .split(/[^A-Z0-9]+/u)
      .filter(Boolean),
  );

const known = Object.entries(WATCH_EXERCISES).flatMap(([garminCategory, names]) =>
  names.map((garminName) => ({ garminName, garminCategory, words: wordsOf(garminName) })),
);
const categories = Object.keys(WATCH_EXERCISES).map((garminCategory) => ({
  garminCategory,
  words: wordsOf(garminCategory),
}));

/** Finds what a watch shows for an exercise: the same one, one that is much like it, or at least its kind. */
export function matchWatchExercise(exercise: string): GarminExerciseMapping {
  // Without an override the lookup gives undefined, which equals no name, so the search goes on
  // below.
  const override = known.find(({ garminName }) => garminName === KNOWN_OTHERWISE[exercise]);
  if (override) return toMapping(exercise, 'OVERRIDE', override);
  const words = wordsOf(exercise);
  const within = known.filter((candidate) => candidate.words.isSubsetOf(words));
  // The name that shares the most words wins. The sort is stable, so of two equally long names the
  // earlier one in the table is taken.
  const closest = within.toSorted((a, b) => b.words.size - a.words.size)[0];
  // All words of `closest` occur in the exercise, so equal sizes mean the same words.
  if (closest) return toMapping(exercise, closest.words.size === words.size ? 'EXACT' : 'SIMILAR', closest);
  const category = categories.find((candidate) => candidate.words.isSubsetOf(words));
  return category ? toMapping(exercise, 'CATEGORY_ONLY', category) : toMapping(exercise, 'GENERIC');
}

const toMapping = (
  exercise: string,
  match: GarminExerciseMappingMatchEnum,
  { garminName, garminCategory }: { garminName?: string; garminCategory?: string } = {},
): GarminExerciseMapping => ({
  exercise,
  garminName: garminName ?? null,
  garminCategory: garminCategory ?? null,
  match,
});
