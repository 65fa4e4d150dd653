import { chosenLanguage, getT } from '#/lib/localization/chosenLanguage';
import { exerciseName } from '@corvanta/shared/src/localization/phrase';
import type { Pagination } from '@corvanta/shared/src/api/client';
import type { Exercise, ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import {
  compareNormalized,
  normalizeName,
} from '@corvanta/shared/src/training/exercises/search/normalizeName';
import { getMusclesFromMuscleGroup } from '@corvanta/shared/src/body/muscles/getMusclesFromMuscleGroup';
import { database } from '../database';
import { allOf, anyOf, shownExercises, type SqlCondition } from './exerciseConditions';
import { getExerciseNameSearch, getFilteredNameSearch } from './exerciseNameSearch';
import { type ExerciseRecency, recencyCondition } from './exerciseRecency';
import { toExerciseCodes } from './exerciseRow';
import { getExercisesByCodes } from './localExercises';

/** More words of a pasted text wouldn't help, and SQLite can't take a thousand. */
const LONGEST_SEARCH = 100;
const USUAL_PAGE = 30;

export type ExerciseSort = 'popularity' | 'alphabetical' | 'newest' | 'updated';

export interface LocalExercisesQuery {
  nameSearch?: string | undefined;
  /** From 1. */
  pageIndex?: number;
  pageSize?: number;
  /** Also returns exercises that haven't been published. */
  includeDrafts?: boolean;
  /** An exercise must match one code of each kind that is given. */
  muscleGroupCodes?: readonly string[];
  equipmentGroupCodes?: readonly string[];
  equipmentCodes?: readonly string[];
  tagCodes?: readonly string[];
  /** A tag that each must have, whatever other tags are given. */
  shelfCode?: string | undefined;
  exerciseTypeCodes?: readonly string[];
  exerciseCodes?: readonly string[];
  recency?: ExerciseRecency | null;
  /**
   * Applies without a search, since search results are ordered by how well they match. When sorting by popularity,
   * exercises that mainly train the wanted muscles come first.
   */
  sortBy?: ExerciseSort;
  /** Exercises with these codes come first, in this order, if they match. */
  firstCodes?: readonly string[];
}

export type LocalExerciseListItem = ExerciseListItem & Pick<Exercise, 'exerciseCode' | 'exerciseName'>;

export interface LocalExercisesPage {
  items: LocalExerciseListItem[];
  pagination: Required<Pagination>;
}

/** One page of the device's exercises: searched, filtered or all of them. */
export async function queryLocalExercises(query: LocalExercisesQuery = {}): Promise<LocalExercisesPage> {
  const pageIndex = Math.max(1, query.pageIndex ?? 1);
  const pageSize = Math.max(1, query.pageSize ?? USUAL_PAGE);
  const start = (pageIndex - 1) * pageSize;
  const searched = (query.nameSearch ?? '').slice(0, LONGEST_SEARCH);

  const { codes, totalCount } = normalizeName(searched)
    ? cutPage(await searchByName(searched, query), start, pageSize)
    : await browse(query, start, pageSize);
  const totalPages = Math.ceil(totalCount / pageSize);
  return {
    items: await fetchItems(codes),
    pagination: { currentPage: pageIndex, totalPages, totalCount, hasNext: pageIndex < totalPages },
  };
}

const cutPage = (codes: string[], start: number, size: number) => ({
  codes: codes.slice(start, start + size),
  totalCount: codes.length,
});

async function searchByName(searched: string, query: LocalExercisesQuery): Promise<string[]> {
  const filters = toFilters(query);
  const includeDrafts = query.includeDrafts ?? false;
  const search =
    filters.length > 0
      ? await getFilteredNameSearch(allOf(filters), includeDrafts)
      : await getExerciseNameSearch(includeDrafts);
  return search(searched).map(({ id }) => id);
}

const ORDERS: Record<ExerciseSort, string> = {
  popularity: 'popularity_rating DESC, exercise_name_normalized, id',
  alphabetical: 'exercise_name_normalized, id',
  newest: 'created_at DESC, exercise_name_normalized, id',
  updated: 'updated_at DESC, exercise_name_normalized, id',
};

async function browse(query: LocalExercisesQuery, start: number, size: number) {
  const { sql, args } = allOf([shownExercises(query.includeDrafts ?? false), ...toFilters(query)]);
  const order = toOrder(query);
  const shownOrder = query.sortBy === 'alphabetical' ? await listByShownName() : [];
  const firstCodes = JSON.stringify(toExerciseCodes([...(query.firstCodes ?? []), ...shownOrder]));
  const [rows, [count]] = await Promise.all([
    database.fetchRaw<{ exercise_code: string }>(
      // A materialized list of the wanted codes gets an index. Without it each row would look through all of them.
      `WITH wanted AS MATERIALIZED (SELECT key AS place, value AS wanted_code FROM json_each(?))
       SELECT exercise_code FROM exercises LEFT JOIN wanted ON wanted_code = exercise_code
       WHERE ${sql} ORDER BY place IS NULL, place, ${order.sql} LIMIT ? OFFSET ?`,
      [firstCodes, ...args, ...order.args, size, start],
    ),
    database.fetchRaw<{ count: number }>(`SELECT count(*) AS count FROM exercises WHERE ${sql}`, args),
  ]);
  return { codes: rows.map((row) => row.exercise_code), totalCount: count?.count ?? 0 };
}

/** The table knows the order of English names alone. */
async function listByShownName(): Promise<string[]> {
  if (chosenLanguage.getSnapshot() === 'en-US') return [];
  const t = getT();
  const rows = await database.fetchRaw<{ exercise_code: string; exercise_name: string }>(
    'SELECT exercise_code, exercise_name FROM exercises',
  );
  return rows
    .map((row) => ({ code: row.exercise_code, name: normalizeName(t(exerciseName(row.exercise_name))) }))
    .toSorted((a, b) => compareNormalized(a.name, b.name))
    .map(({ code }) => code);
}

/** An exercise counts as training a muscle from this percentage of its work on. */
const MAIN_SHARE = 40;

function toOrder({ sortBy = 'popularity', muscleGroupCodes = [] }: LocalExercisesQuery): SqlCondition {
  if (sortBy !== 'popularity' || muscleGroupCodes.length === 0) return { sql: ORDERS[sortBy], args: [] };
  const muscles = toExerciseCodes(muscleGroupCodes).flatMap((code) => getMusclesFromMuscleGroup(code, true));
  const share = `SELECT total(value ->> 'targetPercentage')
    FROM json_each(iif(json_valid(payload), payload, '{}'), '$.exerciseMuscles')
    WHERE value ->> 'muscleCode' IN (SELECT value FROM json_each(?))`;
  return {
    sql: `(${share}) >= ${MAIN_SHARE} DESC, ${ORDERS.popularity}`,
    args: [JSON.stringify(muscles.map(({ muscleCode }) => muscleCode))],
  };
}

async function fetchItems(codes: readonly string[]): Promise<LocalExerciseListItem[]> {
  const exercises = await getExercisesByCodes(codes);
  return codes.flatMap((code) => {
    const exercise = exercises.get(code);
    return exercise ? [toListItem(exercise)] : [];
  });
}

/** Lists are kept for the next start, so they leave out fields that only the exercise's own screen shows. */
function toListItem(exercise: Exercise): LocalExerciseListItem {
  const {
    exerciseTranslations: _names,
    exerciseInstructions: _instructions,
    recommendedExerciseCodes: _recommended,
    relatedExerciseCodes: _related,
    ...item
  } = exercise;
  return item;
}

function toFilters(query: LocalExercisesQuery): SqlCondition[] {
  const holding = (column: string, codes: readonly string[] = []) =>
    codes.length === 0
      ? []
      : [anyOf(toExerciseCodes(codes).map((code) => ({ sql: `instr(${column}, ?)`, args: [`;${code};`] })))];
  const being = (column: string, codes: readonly string[] | undefined) =>
    codes === undefined || codes.length === 0
      ? []
      : [
          {
            sql: `${column} IN (SELECT value FROM json_each(?))`,
            args: [JSON.stringify(toExerciseCodes(codes))],
          },
        ];
  return [
    ...holding('muscle_group_codes', query.muscleGroupCodes),
    ...holding('equipment_group_codes', query.equipmentGroupCodes),
    ...holding('equipment_codes', query.equipmentCodes),
    ...holding('tag_codes', query.tagCodes),
    ...holding('tag_codes', query.shelfCode ? [query.shelfCode] : []),
    ...being('exercise_type_code', query.exerciseTypeCodes),
    ...being('exercise_code', query.exerciseCodes),
    ...(query.recency ? [recencyCondition(query.recency)] : []),
  ];
}
