import { database } from './database';
import type { ConventionTable, LocalTables } from './schema';
import type { PendingSelection } from './sync/types';

const PUSH_ORDER = ['pending_create', 'pending_update', 'pending_delete'];

/** The row keys of what a table owes the server, tombstones included, without reading a payload. */
export async function getPendingRowKeys<Name extends ConventionTable>(
  table: Name,
  idColumn: keyof LocalTables[Name]['columns'] & string,
  { isEligible = () => true, limit = Infinity }: PendingSelection = {},
): Promise<string[]> {
  const waiting = await database.fetchRaw<{ rowKey: string; id: string; status: string }>(
    `SELECT id AS rowKey, "${idColumn}" AS id, local_sync_status AS status FROM "${table}"
     WHERE local_sync_status < 'synced' OR local_sync_status > 'synced'`,
  );
  return waiting
    .filter(({ id }) => isEligible(id))
    .sort((a, b) => pushRank(a.status) - pushRank(b.status))
    .slice(0, limit)
    .map(({ rowKey }) => rowKey);
}

/** An unknown status counts as an update. */
function pushRank(status: string): number {
  const rank = PUSH_ORDER.indexOf(status);
  return rank < 0 ? 1 : rank;
}
