import { createExerciseRowSearch } from '@corvanta/shared/src/exercises/createExerciseRowSearch';
import type { ExerciseSearchRow } from '@corvanta/shared/src/exercises/rankExerciseSearchRows';
import { database } from '../database';
import { allOf, shownExercises, type SqlCondition } from './exerciseConditions';

type NameSearch = (query: string) => ExerciseSearchRow[];

interface Kept {
  signature: string;
  searches: Map<boolean, Promise<NameSearch>>;
}

/**
 * The names of all exercises stay in memory until the table changes. Asking the database for each typed letter takes
 * several times as long, and correcting a word needs all names.
 */
let kept: Kept = { signature: '', searches: new Map() };

/** Call this after writing exercises: a new catalogue may change a name without changing the row's time. */
export function forgetExerciseNames() {
  kept = { signature: '', searches: new Map() };
}

export async function getExerciseNameSearch(includeDrafts: boolean): Promise<NameSearch> {
  const signature = await readSignature();
  if (kept.signature !== signature) kept = { signature, searches: new Map() };
  const { searches } = kept;
  const search = searches.get(includeDrafts) ?? readNames(shownExercises(includeDrafts));
  searches.set(includeDrafts, search);
  search.catch(() => searches.delete(includeDrafts));
  return search;
}

/** The same among fewer exercises. */
export const getFilteredNameSearch = (chosen: SqlCondition, includeDrafts: boolean): Promise<NameSearch> =>
  readNames(allOf([shownExercises(includeDrafts), chosen]));

/**
 * Reads only what ranking needs, because a row's payload is a hundred times as long. Exercise codes don't change, so
 * they are kept.
 */
async function readNames({ sql, args }: SqlCondition): Promise<NameSearch> {
  const rows = await database.fetchRaw<ExerciseSearchRow>(
    `SELECT exercise_code AS id, search_names, popularity_rating, exercise_name_normalized FROM exercises WHERE ${sql}`,
    args,
  );
  return createExerciseRowSearch(rows);
}

/** Reads only an index. The result changes when rows are added, removed or changed. */
async function readSignature(): Promise<string> {
  const [row] = await database.fetchRaw<{ signature: string }>(
    "SELECT count(*) || ':' || total(updated_at) || ':' || total(rowid) AS signature FROM exercises",
  );
  return row?.signature ?? '';
}
