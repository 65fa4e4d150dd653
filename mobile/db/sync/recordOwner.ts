import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { getUserId } from '#/lib/session/sessionState';
import type { UserChange } from '#/lib/session/userChange';
import { database } from '../database';
import { forgetLostBases } from '../workouts/workoutBasis';
import { localSchema, type LocalTable } from '../schema';
import { forgetLastPull } from './pull/pullChanges';
import { forgetPushRetries } from './push/pushRetries';
import { SyncCancelledError } from './syncGeneration';

/** The person whose records the tables hold. Both change in the same write. */
const OWNER = 'owner_user_id';

/** Throws unless the records belong to the signed-in person, so that nobody's records are sent by another person. */
export async function assertOwnRecords(): Promise<void> {
  const userId = getUserId();
  const owner = await database.marks.get(OWNER);
  if (userId && owner === null) return database.write(() => database.marks.set(OWNER, userId));
  if (!userId || owner !== userId) throw new SyncCancelledError('These records belong to somebody else.');
}

const ownerChanges = createListeners<[], Promise<void>>();

/**
 * Runs while the tables still hold the last person's records. Features that keep changes in memory write them now.
 * Returns a function that removes the listener.
 */
export const beforeOwnerChange = ownerChanges.add;

/**
 * Makes room for another person's records. Changes that the last person never sent are set aside until they sign in
 * again. Everything else comes back from the server.
 */
export async function changeRecordOwner({ userId, previousUserId }: UserChange): Promise<void> {
  await Promise.all(ownerChanges.tell());
  await database.write(async () => {
    // The stored mark is more reliable, because an interrupted start may have replaced the records already.
    const owner = (await database.marks.get(OWNER)) ?? previousUserId;
    if (owner !== userId) {
      if (owner !== null) await putAside(owner);
      await takeBack(userId);
      await forgetLastPull();
    }
    await database.marks.set(OWNER, userId);
  });
  forgetPushRetries();
}

const SYNCED_TABLES = (Object.keys(localSchema.tables) as LocalTable[]).filter(
  (table) => 'local_sync_status' in localSchema.tables[table].columns,
);

const columnsOf = (table: LocalTable) => ['id', ...Object.keys(localSchema.tables[table].columns)];

async function putAside(owner: string): Promise<void> {
  for (const table of SYNCED_TABLES) {
    const fields = columnsOf(table).map((column) => `'${column}', "${column}"`);
    await database.execute(
      `INSERT INTO set_aside_rows (id, owner_user_id, table_name, row_json)
       SELECT ? || id, ?, ?, json_object(${fields.join(', ')}) FROM "${table}" WHERE local_sync_status <> 'synced'`,
      [`${table}:`, owner, table],
    );
  }
  await clearTables(owner);
}

async function clearTables(owner: string): Promise<void> {
  for (const table of SYNCED_TABLES) await database.execute(`DELETE FROM "${table}"`);
  await database.execute('DELETE FROM exercise_user_data');
  await database.execute('DELETE FROM recent_foods');
  // All people share the catalogue, and the order of exercises is stored under each person's id.
  await database.execute('DELETE FROM exercises WHERE owner_user_id = ?', [owner]);
}

/** Removes all of somebody's records, also those that were never sent. */
export async function eraseRecordsOf(userId: string): Promise<void> {
  await database.write(async () => {
    if ((await database.marks.get(OWNER)) === userId) {
      await clearTables(userId);
      await forgetLastPull();
      await database.marks.remove(OWNER);
    }
    await database.execute('DELETE FROM set_aside_rows WHERE owner_user_id = ?', [userId]);
    await database.execute('DELETE FROM exercise_sequences WHERE user_id = ?', [userId]);
    await forgetLostBases();
  });
  await database.compact();
}

async function takeBack(owner: string): Promise<void> {
  const [kept] = await database.fetchRaw('SELECT 1 FROM set_aside_rows WHERE owner_user_id = ? LIMIT 1', [
    owner,
  ]);
  if (!kept) return;
  for (const table of SYNCED_TABLES) {
    const columns = columnsOf(table);
    // "OR REPLACE" fills a column that is newer than the row with its default.
    await database.execute(
      `INSERT OR REPLACE INTO "${table}" (${columns.map((column) => `"${column}"`).join(', ')})
       SELECT ${columns.map((column) => `row_json ->> '${column}'`).join(', ')} FROM set_aside_rows
       WHERE owner_user_id = ? AND table_name = ?`,
      [owner, table],
    );
  }
  await database.execute('DELETE FROM set_aside_rows WHERE owner_user_id = ?', [owner]);
}
