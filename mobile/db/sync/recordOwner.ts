import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { sessionState } from '#/lib/session/sessionState';
import type { UserChange } from '#/lib/session/userChange';
import { database } from '../database';
import { localSchema, type LocalTable } from '../schema';
import { forgetLastPull } from './pullChanges';
import { forgetPushRetries } from './pushRetries';
import { SyncCancelledError } from './syncGeneration';

/** Whose records the tables hold. It changes in one write with them. */
const OWNER = 'owner_user_id';

/** Throws unless the signed-in person owns the records here: nobody ever sends another's. */
export async function assertOwnRecords(): Promise<void> {
  const userId = sessionState.getSnapshot().authData?.userInfo.userId;
  const owner = await database.marks.get(OWNER);
  if (userId && owner === null) return database.write(() => database.marks.set(OWNER, userId));
  if (!userId || owner !== userId) throw new SyncCancelledError('These records belong to somebody else.');
}

const ownerChanges = createListeners<[], Promise<void>>();

/**
 * Runs while the tables still hold the last person's records: whoever has some of their changes in memory writes them
 * now, and none later. Returns how to stop it.
 */
export const beforeOwnerChange = ownerChanges.add;

/**
 * Makes room for another person's records. What the last person never sent is put aside and waits for their next
 * sign-in; everything else comes back from the server.
 */
export async function changeRecordOwner({ userId, previousUserId }: UserChange): Promise<void> {
  await Promise.all(ownerChanges.tell());
  await database.write(async () => {
    // The mark is surer: a start that was cut short may have changed the records already.
    const owner = (await database.marks.get(OWNER)) ?? previousUserId;
    if (owner !== null && owner !== userId) {
      await putAside(owner);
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
    await database.execute(`DELETE FROM "${table}"`);
  }
  await database.execute('DELETE FROM exercise_user_data');
  // The catalogue is everybody's, and the order of exercises is kept under each person's own id.
  await database.execute('DELETE FROM exercises WHERE owner_user_id = ?', [owner]);
}

async function takeBack(owner: string): Promise<void> {
  for (const table of SYNCED_TABLES) {
    const columns = columnsOf(table);
    // "OR REPLACE" gives a column that did not exist yet its default.
    await database.execute(
      `INSERT OR REPLACE INTO "${table}" (${columns.map((column) => `"${column}"`).join(', ')})
       SELECT ${columns.map((column) => `row_json ->> '${column}'`).join(', ')} FROM set_aside_rows
       WHERE owner_user_id = ? AND table_name = ?`,
      [owner, table],
    );
  }
  await database.execute('DELETE FROM set_aside_rows WHERE owner_user_id = ?', [owner]);
}
