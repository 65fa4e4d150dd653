import type { Pagination } from '@corvanta/shared/src/api/client';
import type { Exercise, ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';
import {
  buildExerciseTokenIndex,
  findFuzzyExerciseCandidates,
} from '@corvanta/shared/src/exercises/findFuzzyExerciseCandidates';
import { normalizeName } from '@corvanta/shared/src/exercises/normalizeName';
import {
  type ExerciseSearchRow,
  rankExerciseSearchRows,
} from '@corvanta/shared/src/exercises/rankExerciseSearchRows';
import { database } from '../database';
import { allOf, anyOf, shownExercises, type SqlCondition } from './exerciseConditions';
import { fuzzyNameCondition, nameCondition, selectCandidates } from './exerciseNameSql';
import { type ExerciseRecency, recencyCondition } from './exerciseRecency';
import { parseExercise, toExerciseCodes } from './exerciseRow';

/** Of a pasted text no more could help, and a thousand words are more than SQLite takes. */
const LONGEST_SEARCH = 100;
const USUAL_PAGE = 30;

export type ExerciseSort = 'popularity' | 'alphabetical' | 'newest' | 'updated';

export interface LocalExercisesQuery {
  nameSearch?: string | undefined;
  /** From 1. */
  pageIndex?: number;
  pageSize?: number;
  /** Exercises that nobody has published, too. */
  includeDrafts?: boolean;
  /** Of several codes of a kind one is enough; of several kinds each must fit. */
  muscleGroupCodes?: readonly string[];
  equipmentGroupCodes?: readonly string[];
  equipmentCodes?: readonly string[];
  tagCodes?: readonly string[];
  exerciseTypeCodes?: readonly string[];
  exerciseCodes?: readonly string[];
  recency?: ExerciseRecency | null;
  /** Without a search: what is searched for comes in the order of how well it fits. */
  sortBy?: ExerciseSort;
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
  const chosen = toConditions(query);

  const { ids, totalCount } = normalizeName(searched)
    ? cutPage(await searchByName(searched, chosen), start, pageSize)
    : await browse(chosen, query.sortBy ?? 'popularity', start, pageSize);
  const totalPages = Math.ceil(totalCount / pageSize);
  return {
    items: await fetchItems(ids),
    pagination: { currentPage: pageIndex, totalPages, totalCount, hasNext: pageIndex < totalPages },
  };
}

const cutPage = (ids: string[], start: number, size: number) => ({
  ids: ids.slice(start, start + size),
  totalCount: ids.length,
});

/** The ids of what fits the words, best first; of what comes close to them when nothing does. */
async function searchByName(searched: string, chosen: SqlCondition): Promise<string[]> {
  const exact = await fetchCandidates(allOf([chosen, nameCondition(searched)]));
  if (exact.length > 0) return rankExerciseSearchRows(exact, searched).map(({ row }) => row.id);

  const close = await fetchCandidates(allOf([chosen, fuzzyNameCondition(searched, true)]));
  const index = buildExerciseTokenIndex(
    close.map(({ id, search_names }) => ({ id, searchNames: search_names })),
  );
  const candidates = findFuzzyExerciseCandidates(index, searched, close.length);
  const found = new Set(candidates.map(({ id }) => id));
  const rows = close.filter(({ id }) => found.has(id));
  return rankExerciseSearchRows(rows, searched, candidates).map(({ row }) => row.id);
}

function fetchCandidates(condition: SqlCondition) {
  const { sql, args } = selectCandidates(condition);
  return database.fetchRaw<ExerciseSearchRow>(sql, args);
}

const ORDERS: Record<ExerciseSort, string> = {
  popularity: 'popularity_rating DESC, exercise_name_normalized, id',
  alphabetical: 'exercise_name_normalized, id',
  newest: 'created_at DESC, exercise_name_normalized, id',
  updated: 'updated_at DESC, exercise_name_normalized, id',
};

async function browse({ sql, args }: SqlCondition, sort: ExerciseSort, start: number, size: number) {
  const [rows, [count]] = await Promise.all([
    database.fetchRaw<{ id: string }>(
      `SELECT id FROM exercises WHERE ${sql} ORDER BY ${ORDERS[sort]} LIMIT ? OFFSET ?`,
      [...args, size, start],
    ),
    database.fetchRaw<{ count: number }>(`SELECT count(*) AS count FROM exercises WHERE ${sql}`, args),
  ]);
  return { ids: rows.map(({ id }) => id), totalCount: count?.count ?? 0 };
}

async function fetchItems(ids: readonly string[]): Promise<LocalExerciseListItem[]> {
  const rows = await database.fetchRaw<{ id: string; payload: string }>(
    'SELECT id, payload FROM exercises WHERE id IN (SELECT value FROM json_each(?))',
    [JSON.stringify(ids)],
  );
  const itemById = new Map(rows.map((row) => [row.id, parseExercise(row)]));
  return ids.flatMap((id) => {
    const exercise = itemById.get(id);
    return exercise ? [toListItem(exercise)] : [];
  });
}

/** Lists are kept for the next start, so they leave out what only the exercise's own screen shows. */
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

function toConditions(query: LocalExercisesQuery): SqlCondition {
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
  return allOf([
    shownExercises(query.includeDrafts ?? false),
    ...holding('muscle_group_codes', query.muscleGroupCodes),
    ...holding('equipment_group_codes', query.equipmentGroupCodes),
    ...holding('equipment_codes', query.equipmentCodes),
    ...holding('tag_codes', query.tagCodes),
    ...being('exercise_type_code', query.exerciseTypeCodes),
    ...being('exercise_code', query.exerciseCodes),
    ...(query.recency ? [recencyCondition(query.recency)] : []),
  ]);
}
