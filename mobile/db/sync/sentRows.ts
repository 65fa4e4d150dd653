import { type SyncedTable, syncIdFields, type SyncRequest } from '@corvanta/shared/src/sync/protocol';
import { database } from '../database';

/**
 * A pull tells this device its own changes again, also those whose answer was lost. What the person has done since must
 * not give way to them, even if the app has died in between: so rows are noted here before they are sent.
 */
const SENT_ROWS = 'sync.sent_rows';
/** Set while the device is told everything anew, also what it knew and sent long ago. */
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

/** Everywhere a pending row gives way to a deletion, but only program progress to a newer record too. */
function toIds(changes: SyncRequest['changes'], table: SyncedTable): string[] {
  const { updated = [], deleted = [] } = changes[table] ?? {};
  if (table !== 'user_program_progress') return deleted;
  return [...deleted, ...updated.map((record) => String(record[syncIdFields[table]]))];
}

/** To be called before a pull that begins from nothing. */
export const notePullOfEverything = () => database.write(() => database.marks.set(TELLS_EVERYTHING, 'true'));

/** Those of the ids that this device may have sent since the last pull. */
export async function findSentRows(table: SyncedTable, ids: readonly string[]): Promise<readonly string[]> {
  if (ids.length === 0 || (await database.marks.get(TELLS_EVERYTHING)) !== null) return ids;
  const sent = new Set((await read())[table]);
  return ids.filter((id) => sent.has(id));
}

/** After a pull that told everything. Needs a write around it. */
export async function forgetSentRows(): Promise<void> {
  await database.marks.remove(SENT_ROWS);
  await database.marks.remove(TELLS_EVERYTHING);
}
