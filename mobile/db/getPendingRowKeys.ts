import { database } from './database';
import type { ConventionTable, LocalTables } from './schema';
import type { PendingSelection } from './sync/types';

/** The row keys of what a table owes the server, tombstones included, without reading a payload. */
export async function getPendingRowKeys<Name extends ConventionTable>(
  table: Name,
  idColumn: keyof LocalTables[Name]['columns'] & string,
  { only, except = [], limit = -1 }: PendingSelection = {},
): Promise<string[]> {
  const waiting = await database.fetchRaw<{ id: string }>(
    `SELECT id FROM "${table}" WHERE (local_sync_status < 'synced' OR local_sync_status > 'synced')
     AND "${idColumn}" NOT IN (SELECT value FROM json_each(?))
     ${only ? `AND "${idColumn}" IN (SELECT value FROM json_each(?))` : ''}
     ORDER BY local_sync_status <> 'pending_create', local_sync_status = 'pending_delete' LIMIT ?`,
    [JSON.stringify(except), ...(only ? [JSON.stringify(only)] : []), limit],
  );
  return waiting.map(({ id }) => id);
}
