import { conventionRows, getRecordId } from './conventionRows';
import { database } from './database';
import { where } from './record/clauses';
import { parseJsonSafely, toIsoOrNull } from './rowFunctions';
import { type ConventionRow, type ConventionTable, localSchema } from './schema';
import type { PendingPushChanges, PendingSelection } from './syncTypes';

/** The changes of a table that must be pushed, including deletions: all of them, or a selection. */
export async function getPendingChanges<TableRow extends ConventionRow, Pushed>(
  table: ConventionTable,
  selection: PendingSelection | undefined,
  toPushed: (row: TableRow) => Pushed,
): Promise<PendingPushChanges<Pushed>> {
  const pending: PendingPushChanges<Pushed> = { created: [], updated: [], deleted: [] };
  const waiting = await getPendingRowKeys(table, selection);
  const rows = await conventionRows(table)
    .query(where('id', 'in', waiting))
    .fetch();
  for (const row of rows) {
    if (row.localSyncStatus === 'pending_delete') {
      pending.deleted.push(getRecordId(table, row));
      continue;
    }
    const list = row.localSyncStatus === 'pending_create' ? pending.created : pending.updated;
    list.push(toPushed(row as TableRow));
  }
  return pending;
}

/** Finds them without reading a payload. */
async function getPendingRowKeys(
  table: ConventionTable,
  { only, except = [], limit = -1 }: PendingSelection = {},
): Promise<string[]> {
  const { idColumn } = localSchema.tables[table];
  const waiting = await database.fetchRaw<{ id: string }>(
    `SELECT id FROM "${table}" WHERE (local_sync_status < 'synced' OR local_sync_status > 'synced')
     AND "${idColumn}" NOT IN (SELECT value FROM json_each(?))
     ${only ? `AND "${idColumn}" IN (SELECT value FROM json_each(?))` : ''}
     ORDER BY local_sync_status <> 'pending_create', local_sync_status = 'pending_delete' LIMIT ?`,
    [JSON.stringify(except), ...(only ? [JSON.stringify(only)] : []), limit],
  );
  return waiting.map(({ id }) => id);
}

/** The server version that a row is based on. If the server never returned the row, the time of the local change. */
export const versionOf = ({ payload, updatedAt }: { payload: string; updatedAt: number }) =>
  parseJsonSafely<{ serverUpdatedAt?: string | null }>(payload)?.serverUpdatedAt ?? toIsoOrNull(updatedAt);
