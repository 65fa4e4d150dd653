import { buildFuzzyTokenSignatures } from '@corvanta/shared/src/exercises/findFuzzyExerciseCandidates';
import { normalizeName } from '@corvanta/shared/src/exercises/normalizeName';
import {
  getTokenVariants,
  normalizeExerciseNameCanonical,
  tokenizeForSearch,
} from '@corvanta/shared/src/exercises/searchWords';
import { allOf, anyOf, shownExercises, type SqlCondition } from './exerciseConditions';

/** Only what ranking reads: a row's payload is a hundred times as long. */
export const selectCandidates = ({ sql, args }: SqlCondition, limit?: number): SqlCondition => ({
  sql:
    `SELECT id, search_names, popularity_rating, exercise_name_normalized FROM exercises WHERE ${sql}` +
    ` ORDER BY popularity_rating DESC, id${limit === undefined ? '' : ` LIMIT ${Math.floor(limit)}`}`,
  args,
});

/** Rows with every word of the query in some form. */
export const buildNameSearchCandidateSql = (query: string, includeDrafts: boolean, limit?: number) =>
  selectCandidates(allOf([shownExercises(includeDrafts), nameCondition(query)]), limit);

/** Rows that a mistyped query can mean at all: what it means exactly is worked out on these. */
export const buildFuzzyNameSearchCandidateSql = (
  query: string,
  includeDrafts: boolean,
  withDeletions: boolean,
) => selectCandidates(allOf([shownExercises(includeDrafts), fuzzyNameCondition(query, withDeletions)]));

export function nameCondition(query: string): SqlCondition {
  const text = normalizeExerciseNameCanonical(query) || normalizeName(query);
  return allOf(tokenizeForSearch(text).map((token) => anyOf(getTokenVariants(token).map(contains))));
}

const contains = (text: string): SqlCondition => ({ sql: 'instr(search_names, ?)', args: [text] });

export function fuzzyNameCondition(query: string, withDeletions: boolean): SqlCondition {
  const signatures = buildFuzzyTokenSignatures(query, withDeletions);
  return signatures.length > 0 ? allOf(signatures.map((forms) => anyOf(forms.map(holdsInOrder)))) : anyOf([]);
}

const holdsInOrder = (letters: string): SqlCondition => ({
  sql: 'search_names LIKE ?',
  args: [`%${letters.split('').join('%')}%`],
});
