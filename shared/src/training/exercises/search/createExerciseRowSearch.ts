/*
 * Answers a query in up to three attempts, each tried only when the one before found nothing: the
 * words as typed, the words after joined ones are taken apart, and last the closest words that
 * exist. Each attempt is ranked before it is returned. The index for the later attempts is shared
 * by all queries of one search.
 */
import { createWordSeparator } from './createWordSeparator.ts';
import { buildExerciseTokenIndex, findFuzzyExerciseCandidates } from './findFuzzyExerciseCandidates.ts';
import { normalizeName } from './normalizeName.ts';
import { type ExerciseSearchRow, rankExerciseSearchRows } from './rankExerciseSearchRows.ts';
import { getTokenVariants, normalizeExerciseNameCanonical, tokenizeForSearch } from './searchWords.ts';

/** Searches rows by name: what has every word, else what comes close to it. The best come first. */
export function createExerciseRowSearch<Row extends ExerciseSearchRow>(rows: readonly Row[]) {
  // Stays undefined until a query finds nothing exactly, so well-typed searches never pay for the
  // index.
  let correction: ReturnType<typeof prepareCorrection> | undefined;

  const findExact = (query: string): Row[] => {
    // A query of fillers alone, such as "the", has an empty canonical form and is searched as
    // typed.
    const tokens = tokenizeForSearch(normalizeExerciseNameCanonical(query) || normalizeName(query));
    const variants = tokens.map(getTokenVariants);
    // Every word must occur in some form, but also within a longer word: "ben" finds "bench".
    const found = rows.filter(({ search_names }) =>
      variants.every((forms) => forms.some((form) => search_names.includes(form))),
    );
    return rankExerciseSearchRows(found, query).map(({ row }) => row);
  };

  return (query: string): Row[] => {
    if (!normalizeName(query)) return [];
    const exact = findExact(query);
    if (exact.length > 0) return exact;

    correction ??= prepareCorrection(rows);
    const separated = correction.separateWords(query);
    const apart = findExact(separated);
    if (apart.length > 0) return apart;

    // With the number of rows as limit, good matches aren't cut off before rank and popularity
    // have ordered them.
    const candidates = findFuzzyExerciseCandidates(correction.index, separated, rows.length);
    const found = new Set(candidates.map(({ id }) => id));
    const close = rows.filter(({ id }) => found.has(id));
    return rankExerciseSearchRows(close, separated, candidates).map(({ row }) => row);
  };
}

function prepareCorrection(rows: readonly ExerciseSearchRow[]) {
  const names = rows.map(({ id, search_names }) => ({ id, searchNames: search_names }));
  const index = buildExerciseTokenIndex(names);
  return { index, separateWords: createWordSeparator(names, index) };
}
