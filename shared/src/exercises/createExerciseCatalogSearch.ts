import {
  buildExerciseTokenIndex,
  findFuzzyExerciseCandidates,
  type ExerciseTokenIndex,
} from './findFuzzyExerciseCandidates.ts';
import { normalizeName, toSearchNames } from './normalizeName.ts';
import { rankExerciseSearchRows } from './rankExerciseSearchRows.ts';
import { getTokenVariants, normalizeExerciseNameCanonical, tokenizeForSearch } from './searchWords.ts';

export type SearchableExercise = {
  exerciseCode?: string | null;
  exerciseName: string;
  exerciseTranslations?: readonly { exerciseName?: string | null }[] | null;
  popularityRating?: number | null;
};

/** The name search of the exercise table over records in memory. */
export function createExerciseCatalogSearch<Exercise extends SearchableExercise>(
  exercises: readonly Exercise[],
) {
  const rows = exercises.map((exercise) => ({
    exercise,
    id: exercise.exerciseCode ?? '',
    search_names: toSearchNames(namesOf(exercise)),
    popularity_rating: exercise.popularityRating ?? 0,
    exercise_name_normalized: normalizeName(exercise.exerciseName),
  }));
  let index: ExerciseTokenIndex | undefined;

  const findExact = (query: string) => {
    const tokens = tokenizeForSearch(normalizeExerciseNameCanonical(query) || normalizeName(query));
    const variants = tokens.map(getTokenVariants);
    return rows.filter(({ search_names }) =>
      variants.every((forms) => forms.some((form) => search_names.includes(form))),
    );
  };

  return (query: string, limit = 100): Exercise[] => {
    if (!normalizeName(query)) return [];
    const exact = findExact(query);
    if (exact.length > 0) return take(rankExerciseSearchRows(exact, query), limit);

    index ??= buildExerciseTokenIndex(
      rows.map(({ id, search_names }) => ({ id, searchNames: search_names })),
    );
    const candidates = findFuzzyExerciseCandidates(index, query, rows.length);
    const found = new Set(candidates.map(({ id }) => id));
    return take(
      rankExerciseSearchRows(
        rows.filter(({ id }) => found.has(id)),
        query,
        candidates,
      ),
      limit,
    );
  };
}

const namesOf = ({ exerciseName, exerciseTranslations }: SearchableExercise) => [
  exerciseName,
  ...(exerciseTranslations ?? []).map((translation) => translation.exerciseName ?? ''),
];

const take = <Exercise>(ranked: readonly { row: { exercise: Exercise } }[], limit: number) =>
  ranked.slice(0, limit).map(({ row }) => row.exercise);
