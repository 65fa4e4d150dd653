/*
 * Gives each found row a rank by how its names fit the query and sorts by a fixed chain of
 * criteria. Exact results are compared with the query itself, in its light and its canonical form.
 * Corrected results are compared with the words that the correction chose for that very row. The
 * rows must already be filtered, as none is dropped here.
 */
import { createNameMatcher } from './computeNameMatchRank.ts';
import type { FuzzyExerciseCandidate } from './findFuzzyExerciseCandidates.ts';
import { compareNormalized, normalizeName } from './normalizeName.ts';
import { normalizeExerciseNameCanonical } from './searchWords.ts';

/** What a search reads of an exercise, named as in its table. */
export type ExerciseSearchRow = {
  id: string;
  /**
   * Normalised names framed by ";", as in ";barbell bench press;bench press;". The matcher relies
   * on the frame at both ends.
   */
  search_names: string;
  popularity_rating?: number | null;
  exercise_name_normalized: string;
};

export type RankedExerciseRow<Row> = {
  row: Row;
  rank: number;
  /**
   * Lower is better, unlike rank and popularity. It is 0 for every row of an exact search.
   */
  fuzzyScore: number;
  pop: number;
  name: string;
};

/** Orders the rows that a search found, best first. Candidates are given when the query had to be corrected. */
export function rankExerciseSearchRows<Row extends ExerciseSearchRow>(
  rows: readonly Row[],
  query: string,
  candidates: readonly FuzzyExerciseCandidate[] = [],
): RankedExerciseRow<Row>[] {
  const ranked = candidates.length > 0 ? rankCorrected(rows, query, candidates) : rankExact(rows, query);
  // Closeness comes before rank, so a better name match never outweighs a worse correction. The id
  // comes last, to give rows with equal names a fixed order.
  return ranked.sort(
    (a, b) =>
      a.fuzzyScore - b.fuzzyScore ||
      b.rank - a.rank ||
      b.pop - a.pop ||
      a.name.length - b.name.length ||
      compareNormalized(a.name, b.name) ||
      compareNormalized(a.row.id, b.row.id),
  );
}

function rankExact<Row extends ExerciseSearchRow>(
  rows: readonly Row[],
  query: string,
): RankedExerciseRow<Row>[] {
  const light = normalizeName(query);
  const canonical = normalizeExerciseNameCanonical(query);
  // For "the bench press" the typed text is in no name, so "incline dumbbell bench press" would
  // get only 300. The second matcher, for "bench press", gives it 898, and the higher one counts.
  const matchTyped = createNameMatcher(light, canonical);
  // "swings" is as good a beginning of a name as "swing".
  const matchUsual = canonical === light ? () => 0 : createNameMatcher(canonical);
  return rows.map((row) => {
    const name = row.exercise_name_normalized;
    // A main name equal to the query beats the 1000 that any other whole name can reach.
    const rank = name === light ? 1100 : Math.max(matchTyped(row.search_names), matchUsual(row.search_names));
    return { row, rank, fuzzyScore: 0, pop: row.popularity_rating ?? 0, name };
  });
}

function rankCorrected<Row extends ExerciseSearchRow>(
  rows: readonly Row[],
  query: string,
  candidates: readonly FuzzyExerciseCandidate[],
): RankedExerciseRow<Row>[] {
  const candidateById = new Map(candidates.map((candidate) => [candidate.id, candidate]));
  const matchQuery = createNameMatcher(normalizeName(query), normalizeExerciseNameCanonical(query));
  // Many rows share the same corrected words, so one matcher is kept for each distinct text.
  const matcherByText = new Map<string, (searchNames: string) => number>();
  const matcherFor = (correctedTokens: readonly string[]) => {
    const corrected = correctedTokens.join(' ');
    const matcher = matcherByText.get(corrected) ?? createNameMatcher(normalizeName(corrected));
    matcherByText.set(corrected, matcher);
    return matcher;
  };
  return rows.map((row) => {
    const candidate = candidateById.get(row.id);
    // The mistyped query would hardly occur in any name, so a row is measured by its corrected
    // words. The query serves only rows without a candidate.
    const matchRank = candidate ? matcherFor(candidate.correctedTokens) : matchQuery;
    return {
      row,
      rank: matchRank(row.search_names),
      fuzzyScore: candidate?.score ?? 0,
      pop: row.popularity_rating ?? 0,
      name: row.exercise_name_normalized,
    };
  });
}
