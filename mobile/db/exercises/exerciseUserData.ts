/*
 * Keeps what is known of a person's relation to each exercise, such as favourites and the last
 * completion, in one local table. Server changes and taps on the favourite button both build the
 * row with the same function, so columns and payload agree. Observers of the favourites read that
 * table, and therefore see a tap before the server has answered.
 */
import { addExerciseFavorite } from '@corvanta/shared/src/api/client/addExerciseFavorite.generated';
import { removeExerciseFavorite } from '@corvanta/shared/src/api/client/removeExerciseFavorite.generated';
import type { ExerciseUserData } from '@corvanta/shared/src/training/exercises/ExerciseUserData';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { database } from '../database';
import { where } from '../record/clauses';
import type { Live } from '../record/live';
import type { Change } from '../record/types';
import { clearTablePermanently, parseJsonSafely, prepareSave, toEpochMs } from '../rowFunctions';
import type { LocalTables } from '../schema';
import { surroundings } from '../surroundings';
import type { PulledTableChanges } from '../sync/pull/applyPulledRecordTableChanges';
import { toExerciseCodes } from './exerciseRow';

type RowChange = Change<LocalTables['exercise_user_data']['columns']>;

export const userDataRows = database.get('exercise_user_data');

/** Stores what the server knows of the person and their exercises. */
export async function applyExerciseUserDataSyncChanges({
  updated,
  deleted,
}: PulledTableChanges): Promise<void> {
  // Records that can't be parsed are skipped, so one bad payload doesn't stop the rest. The code
  // is normalised inside the data too, because both the column and the stored payload are filled
  // from it.
  const pulled = updated.flatMap(({ payloadJson, updatedAt }) => {
    const data = parseJsonSafely<ExerciseUserData>(payloadJson);
    return data ? [{ data: { ...data, exerciseCode: normalizeCode(data.exerciseCode) }, updatedAt }] : [];
  });
  const codes = toExerciseCodes([...pulled.map(({ data }) => data.exerciseCode), ...deleted]);
  if (codes.length === 0) return;
  await database.write(async () => {
    // One query fetches the rows to update as well as those to delete. A deleted code that isn't
    // stored needs no work.
    const stored = await userDataRows.query(where('exercise_code', 'in', codes)).fetch();
    const rowByCode = new Map(stored.map((row) => [row.exerciseCode, row]));
    const gone = new Set(toExerciseCodes(deleted));
    // Saves and deletions go into one batch instead of a write for each record.
    await database.batch([
      ...pulled.map(({ data, updatedAt }) => {
        const row = rowByCode.get(data.exerciseCode);
        const change = hydrateUserDataRow(data, toEpochMs(updatedAt));
        return prepareSave(userDataRows, row, change);
      }),
      ...stored.filter((row) => gone.has(row.exerciseCode)).map((row) => row.prepareDestroyPermanently()),
    ]);
  });
}

/**
 * Fills the whole row from the data, so a caller must pass complete data: a missing isFavorited is
 * stored as false, and a missing time as null.
 */
const hydrateUserDataRow =
  (data: ExerciseUserData, updatedAt: number): RowChange =>
  (row) => {
    row.exerciseCode = data.exerciseCode;
    row.isFavorited = data.isFavorited ?? false;
    // A time that comes out as 0 is stored as null, so that it can't be taken for a date in 1970.
    row.lastCompletedAt = toEpochMs(data.lastCompletedAt) || null;
    row.lastViewedAt = toEpochMs(data.lastViewedAt) || null;
    row.updatedAt = updatedAt;
    // The payload keeps the complete data, including fields without a column, which markFavorite
    // later reads back.
    row.payload = JSON.stringify(data);
  };

export const clearLocalExerciseUserData = () => clearTablePermanently('exercise_user_data');

/** The codes of the person's favourites, told again with every change. */
export const observeFavoriteExerciseCodes = (): Live<string[]> =>
  userDataRows
    .query(where('is_favorited', '=', true))
    .observeWithColumns(['exercise_code'])
    .map((rows) => rows.map((row) => row.exerciseCode));

/** Shows the change at once. If the server can't be told, it rejects and the old state returns. */
export async function setExerciseFavorite(exerciseCode: string, isFavorited: boolean): Promise<void> {
  const code = normalizeCode(exerciseCode);
  // This must finish before the request starts, so that the change is on screen while the server
  // is being told.
  await markFavorite(code, isFavorited);
  try {
    await (isFavorited ? addExerciseFavorite(code) : removeExerciseFavorite(code));
  } catch (failure) {
    await markFavorite(code, !isFavorited);
    // Passed on so that the caller learns of the failure, although the row has been written again.
    throw failure;
  }
}

const markFavorite = (exerciseCode: string, isFavorited: boolean) =>
  database.write(async () => {
    const [row] = await userDataRows.query(where('exercise_code', '=', exerciseCode)).fetch();
    const known = row && parseJsonSafely<ExerciseUserData>(row.payload);
    // The known data is spread first, so only the code and the favourite flag are replaced and the
    // completion and viewing times survive. An existing row keeps its updatedAt; only a new row
    // gets the device's time.
    const change = hydrateUserDataRow(
      { ...known, exerciseCode, isFavorited },
      row?.updatedAt ?? surroundings.now(),
    );
    await database.batch([prepareSave(userDataRows, row, change)]);
  });
