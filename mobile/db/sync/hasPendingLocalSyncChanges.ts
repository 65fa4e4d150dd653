import { getPushedTables } from './syncedTables';

/** Anything could be pushed now. A row that waits because the server refused it does not count. */
export async function hasPendingLocalSyncChanges(): Promise<boolean> {
  const waiting = await Promise.all(
    getPushedTables().map(async (table) => table.hasPending(await table.getPending(1))),
  );
  return waiting.includes(true);
}
