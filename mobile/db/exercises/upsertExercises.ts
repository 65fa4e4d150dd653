import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { database } from '../database';
import { where } from '../record/clauses';
import type { Prepared } from '../record/types';
import { prepareBatchUpdate, toEpochMs } from '../rowFunctions';
import { dedupeKeepLastByKey } from '../sync/dedupeKeepLastByKey';
import { forgetExerciseNames } from './exerciseNameSearch';
import { exerciseRows, hydrateExerciseRow } from './exerciseRow';

export interface UpsertCounts {
  inserted: number;
  updated: number;
}

/** Inserts or updates one row for each record. Their codes are in upper case already. */
export const upsertExercises = (exercises: readonly Exercise[]): Promise<UpsertCounts> =>
  database.write(() => writeExercises(exercises));

interface WriteOptions {
  /** Leaves a row alone that was changed after the record. */
  keepNewer?: boolean;
  /** The records' JSON by their codes, where it is at hand. */
  payloads?: ReadonlyMap<string, string>;
}

/** The same within a write that runs already. */
export async function writeExercises(
  exercises: readonly Exercise[],
  { keepNewer = false, payloads }: WriteOptions = {},
): Promise<UpsertCounts> {
  const distinct = dedupeKeepLastByKey(exercises, ({ exerciseCode }) => exerciseCode);
  const codes = distinct.map(({ exerciseCode }) => exerciseCode);
  const stored = await exerciseRows.query(where('exercise_code', 'in', codes)).fetch();
  const rowByCode = new Map(stored.map((row) => [row.exerciseCode, row]));

  const inserted: Prepared[] = [];
  const updated: Prepared[] = [];
  for (const exercise of distinct) {
    const row = rowByCode.get(exercise.exerciseCode);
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
