import type { SyncedTable } from '@corvanta/shared/src/sync/protocol';
import { database } from '../database';

/**
 * The pull after a deletion tells it again. What the person has brought back meanwhile must not go with it, even if the
 * app has died in between: so deletions are noted here before they are sent.
 */
const SENT_DELETIONS = 'sync.sent_deletions';

type Sent = Partial<Record<SyncedTable, string[]>>;

async function read(): Promise<Sent> {
  return JSON.parse((await database.marks.get(SENT_DELETIONS)) ?? '{}') as Sent;
}

export async function noteSentDeletions(changes: readonly { table: SyncedTable; ids: string[] }[]) {
  const deletions = changes.filter(({ ids }) => ids.length > 0);
  if (deletions.length === 0) return;
  await database.write(async () => {
    const sent = await read();
    for (const { table, ids } of deletions) sent[table] = [...new Set([...(sent[table] ?? []), ...ids])];
    await database.marks.set(SENT_DELETIONS, JSON.stringify(sent));
  });
}

/** Those of the deleted ids whose deletion may be this device's own. */
export async function findSentDeletions(table: SyncedTable, ids: readonly string[]): Promise<string[]> {
  if (ids.length === 0) return [];
  const sent = new Set((await read())[table]);
  return ids.filter((id) => sent.has(id));
}

/** After a pull that told everything. Needs a write around it. */
export const forgetSentDeletions = () => database.marks.remove(SENT_DELETIONS);
