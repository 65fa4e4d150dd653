import {
  buildExerciseTokenIndex,
  findFuzzyExerciseCandidates,
  type ExerciseTokenIndex,
} from './findFuzzyExerciseCandidates.ts';
import { createWordSeparator } from './createWordSeparator.ts';
import { normalizeName } from './normalizeName.ts';
import { type ExerciseSearchRow, rankExerciseSearchRows } from './rankExerciseSearchRows.ts';
import { getTokenVariants, normalizeExerciseNameCanonical, tokenizeForSearch } from './searchWords.ts';

/** Searches rows by name: what has every word, else what comes close to it. The best come first. */
export function createExerciseRowSearch<Row extends ExerciseSearchRow>(rows: readonly Row[]) {
  let index: ExerciseTokenIndex | undefined;
  let separateWords: ReturnType<typeof createWordSeparator> | undefined;

  const findExact = (query: string) => {
    const tokens = tokenizeForSearch(normalizeExerciseNameCanonical(query) || normalizeName(query));
    const variants = tokens.map(getTokenVariants);
    return rows.filter(({ search_names }) =>
      variants.every((forms) => forms.some((form) => search_names.includes(form))),
    );
  };

  const findClose = (query: string, tokens: ExerciseTokenIndex) => {
    const candidates = findFuzzyExerciseCandidates(tokens, query, rows.length);
    const found = new Set(candidates.map(({ id }) => id));
    return rankExerciseSearchRows(
      rows.filter(({ id }) => found.has(id)),
      query,
      candidates,
    );
  };

  return (query: string): Row[] => {
    if (!normalizeName(query)) return [];
    const exact = findExact(query);
    if (exact.length > 0) return rankExerciseSearchRows(exact, query).map(({ row }) => row);

    index ??= buildExerciseTokenIndex(
      rows.map(({ id, search_names }) => ({ id, searchNames: search_names })),
    );
    separateWords ??= createWordSeparator(
      rows.map(({ search_names }) => search_names),
      index,
    );
    const separated = separateWords(query);
    const apart = findExact(separated);
    const ranked = apart.length > 0 ? rankExerciseSearchRows(apart, separated) : findClose(separated, index);
    return ranked.map(({ row }) => row);
  };
}
