import { chosenLanguage, getT } from '#/lib/localization/chosenLanguage';
import { exerciseName } from '@corvanta/shared/src/localization/phrase';
import { normalizeName } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import { createExerciseRowSearch } from '@corvanta/shared/src/training/exercises/search/createExerciseRowSearch';
import { toSpanishSearchNames } from '@corvanta/shared/src/training/exercises/search/toSpanishSearchNames';
import type { ExerciseSearchRow } from '@corvanta/shared/src/training/exercises/search/rankExerciseSearchRows';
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
  const signature = `${chosenLanguage.getSnapshot()}:${await readSignature()}`;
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
  const rows = await database.fetchRaw<ExerciseSearchRow & { exercise_name: string }>(
    `SELECT exercise_code AS id, exercise_name, search_names, popularity_rating, exercise_name_normalized
     FROM exercises WHERE ${sql}`,
    args,
  );
  return createExerciseRowSearch(rows.map(withShownName));
}

/** People find an exercise by the name that they see, and by the English ones. */
function withShownName(row: ExerciseSearchRow & { exercise_name: string }): ExerciseSearchRow {
  const t = getT();
  const shown = t(exerciseName(row.exercise_name));
  if (shown === row.exercise_name) return row;
  return {
    ...row,
    search_names: `${row.search_names}${toSpanishSearchNames(shown, t).slice(1)}`,
    exercise_name_normalized: normalizeName(shown),
  };
}

/** Reads only an index. The result changes when rows are added, removed or changed. */
async function readSignature(): Promise<string> {
  const [row] = await database.fetchRaw<{ signature: string }>(
    "SELECT count(*) || ':' || total(updated_at) || ':' || total(rowid) AS signature FROM exercises",
  );
  return row?.signature ?? '';
}
