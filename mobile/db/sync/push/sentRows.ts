import { type SyncedTable, syncIdFields, type SyncRequest } from '@corvanta/shared/src/sync/protocol';
import { database } from '../../database';

/**
 * A pull also returns this device's own changes, even if their answer was lost. They must not replace what the
 * person has done since. So rows are noted here before they are sent, in case the app is closed in between.
 */
const SENT_ROWS = 'sync.sent_rows';
/** Set while a pull returns everything, including what this device sent long ago. */
const TELLS_EVERYTHING = 'sync.tells_everything';

type Ids = Partial<Record<SyncedTable, string[]>>;

async function read(): Promise<Ids> {
  return JSON.parse((await database.marks.get(SENT_ROWS)) ?? '{}') as Ids;
}

export async function noteSentRows(changes: SyncRequest['changes']): Promise<void> {
  const tables = (Object.keys(changes) as SyncedTable[]).map((table) => ({
    table,
    ids: toIds(changes, table),
  }));
  const sent = tables.filter(({ ids }) => ids.length > 0);
  if (sent.length === 0) return;
  await database.write(async () => {
    const noted = await read();
    for (const { table, ids } of sent) noted[table] = [...new Set([...(noted[table] ?? []), ...ids])];
    await database.marks.set(SENT_ROWS, JSON.stringify(noted));
  });
}

/** A pending row gives way to a deletion in every table, but to a newer record only in program progress. */
function toIds(changes: SyncRequest['changes'], table: SyncedTable): string[] {
  const { updated = [], deleted = [] } = changes[table] ?? {};
  if (table !== 'user_program_progress') return deleted;
  return [...deleted, ...updated.map((record) => String(record[syncIdFields[table]]))];
}

/** Call this before a pull that starts from the beginning. */
export const notePullOfEverything = () => database.write(() => database.marks.set(TELLS_EVERYTHING, 'true'));

/** Whether such a pull is under way, or was cut off. */
export const tellsEverything = async () => (await database.marks.get(TELLS_EVERYTHING)) !== null;

/** Those of the ids that this device may have sent since the last pull. */
export async function findSentRows(table: SyncedTable, ids: readonly string[]): Promise<readonly string[]> {
  if (ids.length === 0 || (await tellsEverything())) return ids;
  const sent = new Set((await read())[table]);
  return ids.filter((id) => sent.has(id));
}

/** Call it inside the write that follows a complete pull. */
export async function forgetSentRows(): Promise<void> {
  await database.marks.remove(SENT_ROWS);
  await database.marks.remove(TELLS_EVERYTHING);
}
