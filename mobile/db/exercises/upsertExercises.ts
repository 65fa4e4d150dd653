import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { database } from '../database';
import { type Condition, where } from '../record/clauses';
import type { Prepared } from '../record/types';
import { prepareBatchUpdate, toEpochMs } from '../rowFunctions';
import { dedupeKeepLastByKey } from '../dedupeKeepLastByKey';
import { forgetExerciseNames } from './exerciseNameSearch';
import { exerciseRows, hydrateExerciseRow } from './exerciseRow';

export interface UpsertCounts {
  inserted: number;
  updated: number;
}

/** What is known of the rows that are there, by code. */
export type StoredExercises = Awaited<ReturnType<typeof readStoredExercises>>;

export async function readStoredExercises(...conditions: Condition<'exercise_code'>[]) {
  const rows = await exerciseRows
    .query(...conditions)
    .fetchOnlyColumns(['exercise_code', 'updated_at', 'published_status', 'owner_user_id']);
  return new Map(rows.map((row) => [row.exerciseCode, row]));
}

/** Inserts or updates one row for each record. Their codes are in upper case already. */
export const upsertExercises = (exercises: readonly Exercise[]): Promise<UpsertCounts> =>
  database.write(async () => {
    const codes = exercises.map(({ exerciseCode }) => exerciseCode);
    return writeExercises(exercises, await readStoredExercises(where('exercise_code', 'in', codes)));
  });

interface WriteOptions {
  /** Leaves a row alone that was changed after the record. */
  keepNewer?: boolean;
  /** The records' JSON by their codes, where it is at hand. */
  payloads?: ReadonlyMap<string, string>;
}

/** The same within a write that runs already. */
export async function writeExercises(
  exercises: readonly Exercise[],
  stored: StoredExercises,
  { keepNewer = false, payloads }: WriteOptions = {},
): Promise<UpsertCounts> {
  const inserted: Prepared[] = [];
  const updated: Prepared[] = [];
  for (const exercise of dedupeKeepLastByKey(exercises, ({ exerciseCode }) => exerciseCode)) {
    const row = stored.get(exercise.exerciseCode);
    const isOutdated = keepNewer && row && row.updatedAt > toEpochMs(exercise.updatedAt);
    if (isOutdated) continue;
    const change = hydrateExerciseRow(exercise, payloads?.get(exercise.exerciseCode));
    if (row) updated.push(prepareBatchUpdate(row, change));
    else inserted.push(exerciseRows.prepareCreate(change));
  }
  await database.batch([...inserted, ...updated]);
  forgetExerciseNames();
  return { inserted: inserted.length, updated: updated.length };
}
