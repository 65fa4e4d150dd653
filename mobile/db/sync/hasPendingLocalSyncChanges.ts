import { getPushedTables } from './syncedTables';

/** Whether a row could be pushed now. Rows that wait because the server refused them don't count. */
export async function hasPendingLocalSyncChanges(): Promise<boolean> {
  const waiting = await Promise.all(
    getPushedTables().map(async (table) => table.hasPending(await table.getPending(1))),
  );
  return waiting.includes(true);
}
