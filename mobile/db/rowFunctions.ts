import { database } from './database';
import { decompressPayloadString, isCompressedPayload } from './payloadCompression';
import type { Columns } from './record/columns';
import type { Change, Collection, Prepared, Row } from './record/types';
import type { ConventionColumns, LocalTable } from './schema';
import type { LocalSyncStatus } from './sync/types';

/** A stored payload as the object it holds, or null for whatever does not read as one. */
export function parseJsonSafely<Payload extends object>(text: string | null | undefined): Payload | null {
  if (!text) return null;
  const json = isCompressedPayload(text) ? decompressPayloadString(text) : text;
  if (!json) return null;
  try {
    const value: unknown = JSON.parse(json);
    return typeof value === 'object' && value !== null ? (value as Payload) : null;
  } catch {
    return null;
  }
}

/** Epoch milliseconds; 0 for none or what does not read as an instant. */
export function toEpochMs(value: unknown): number {
  if (typeof value === 'number' && Number.isFinite(value)) return value;
  if (typeof value !== 'string' && !(value instanceof Date)) return 0;
  const instant = new Date(value).getTime();
  return Number.isNaN(instant) ? 0 : instant;
}

/** ISO 8601 text in UTC, or null for what `toEpochMs` reads as none. */
export function toIsoOrNull(value: unknown): string | null {
  const instant = new Date(toEpochMs(value));
  return instant.getTime() ? instant.toISOString() : null;
}

/** A status as stored; whatever is not pending counts as synced. */
export function toSyncStatus(stored: string): Exclude<LocalSyncStatus, 'local_only'> {
  return stored === 'pending_create' || stored === 'pending_update' || stored === 'pending_delete'
    ? stored
    : 'synced';
}

export const prepareBatchUpdate = <C extends Columns>(
  row: Pick<Row<C>, 'prepareUpdate'>,
  change: Change<C>,
): Prepared => row.prepareUpdate(change);

/** Changes the row, or makes it where there is none yet. */
export const prepareSave = <C extends Columns>(
  rows: Pick<Collection<C>, 'prepareCreate'>,
  row: Row<C> | undefined,
  change: Change<C>,
): Prepared => (row ? row.prepareUpdate(change) : rows.prepareCreate(change));

/** Marks a row deleted; its payload stays. */
export const toTombstone =
  (status: LocalSyncStatus, now: number): Change<ConventionColumns> =>
  (row) => {
    row.deletedAt = now;
    row.updatedAt = now;
    row.localSyncStatus = status;
  };

/** Removes every row, tombstones too. Nothing is pushed for them. */
export async function clearTablePermanently(table: LocalTable): Promise<void> {
  if ((await database.get(table).query().fetchCount()) === 0) return;
  await database.write(() => database.execute(`DELETE FROM "${table}"`));
}
