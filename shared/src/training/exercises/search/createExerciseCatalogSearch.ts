/*
 * Lets records in memory be searched by name, by turning them into rows of the shape that the row
 * search reads. Each row carries its record along, so the answer is the caller's own objects, best
 * first and cut to the limit.
 */
import { createExerciseRowSearch } from './createExerciseRowSearch.ts';
import { normalizeName, toSearchNames } from './normalizeName.ts';

export type SearchableExercise = {
  /**
   * Without a code the row's id is empty, and the index for mistyped queries leaves it out.
   */
  exerciseCode?: string | null;
  exerciseName: string;
  exerciseTranslations?: readonly { exerciseName?: string | null }[] | null;
  popularityRating?: number | null;
};

/** The name search of the exercise table over records in memory. */
export function createExerciseCatalogSearch<Exercise extends SearchableExercise>(
  exercises: readonly Exercise[],
) {
  // Names are normalised once, here. A record renamed later is still found by its old name until a
  // new search is created.
  const search = createExerciseRowSearch(toSearchRows(exercises));
  return (query: string, limit = 100): Exercise[] =>
    search(query)
      .slice(0, limit)
      .map(({ exercise }) => exercise);
}

/** Records as the rows of the exercise table that are searched. */
export const toSearchRows = <Exercise extends SearchableExercise>(exercises: readonly Exercise[]) =>
  exercises.map((exercise) => ({
    exercise,
    id: exercise.exerciseCode ?? '',
    search_names: toSearchNames(namesOf(exercise)),
    popularity_rating: exercise.popularityRating ?? 0,
    exercise_name_normalized: normalizeName(exercise.exerciseName),
  }));

const namesOf = ({ exerciseName, exerciseTranslations }: SearchableExercise) => [
  exerciseName,
  ...(exerciseTranslations ?? []).map((translation) => translation.exerciseName ?? ''),
];
