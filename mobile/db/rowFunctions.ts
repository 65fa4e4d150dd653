import { database } from './database';
import { decompressPayloadString, isCompressedPayload } from './payloadCompression';
import type { Columns } from './record/columns';
import type { Change, Collection, Prepared, Row } from './record/types';
import type { ConventionColumns, LocalTable } from './schema';
import type { LocalSyncStatus } from './syncTypes';

/** Parses a stored payload. Returns null if it isn't an object. */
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

/** Epoch milliseconds, or 0 if the value is missing or no valid time. */
export function toEpochMs(value: unknown): number {
  if (typeof value === 'number' && Number.isFinite(value)) return value;
  if (typeof value !== 'string' && !(value instanceof Date)) return 0;
  const instant = new Date(value).getTime();
  return Number.isNaN(instant) ? 0 : instant;
}

/** ISO 8601 text in UTC, or null if `toEpochMs` returns 0. */
export function toIsoOrNull(value: unknown): string | null {
  const instant = new Date(toEpochMs(value));
  return instant.getTime() ? instant.toISOString() : null;
}

/** Reads a stored status. Everything that isn't pending counts as synced. */
export function toSyncStatus(stored: string): Exclude<LocalSyncStatus, 'local_only'> {
  return stored === 'pending_create' || stored === 'pending_update' || stored === 'pending_delete'
    ? stored
    : 'synced';
}

export const prepareBatchUpdate = <C extends Columns>(
  row: Pick<Row<C>, 'prepareUpdate'>,
  change: Change<C>,
): Prepared => row.prepareUpdate(change);

/** Changes the row, or creates it if there is none. */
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
