/*
 * Checks a table's pulled changes and hands them on as one list of records and one of deleted ids.
 * Every record is decoded before `apply` is called, so a single unreadable one throws and nothing
 * from this table's answer reaches storage.
 */
import {
  type SyncedTable,
  syncIdFields,
  type SyncRecord,
  type TableChangeSet,
} from '@corvanta/shared/src/sync/protocol';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { normalizeSyncIds, requireSyncArray } from './syncAnswer';

export interface PulledTableChanges {
  /** Every pulled record, new or changed. */
  updated: SyncRecord[];
  deleted: string[];
}

/** Checks everything that was pulled for a table before any of it is stored: the next pull brings all of it again. */
export async function applyPulledRecordTableChanges(
  table: SyncedTable,
  changes: Partial<TableChangeSet> | undefined,
  apply: (changes: PulledTableChanges) => Promise<void>,
): Promise<void> {
  if (!changes) return;
  const { records, deleted } = readPulledChanges(table, changes);
  // Only the errors matter here: the decoded payloads are dropped, and `apply` gets the records as
  // they came.
  for (const record of records) decodePulledRecord(table, record);
  await apply({ updated: records, deleted });
}

export function readPulledChanges(table: SyncedTable, changes: Partial<TableChangeSet>) {
  const created = requireSyncArray(changes.created, `${table}.created`);
  const updated = requireSyncArray(changes.updated, `${table}.updated`);
  const deleted = normalizeSyncIds(requireSyncArray(changes.deleted, `${table}.deleted`));
  // Created and updated records are no longer told apart after this, so whoever stores them must
  // find out whether a row exists.
  return { records: [...created, ...updated], deleted };
}

/** The payload of a pulled record, which must name the record that it came with. */
export function decodePulledRecord(
  table: SyncedTable,
  record: SyncRecord,
  normalizeId = (id: string) => id,
): { id: string; payload: Record<string, unknown> } {
  const idField = syncIdFields[table];
  // Both ids go through the same reading, so ' a1 ' outside and 'a1' in the payload agree.
  // Anything but a string counts as missing.
  const read = (value: unknown) => (typeof value === 'string' ? normalizeId(value.trim()) : '');
  const id = read(record[idField]);
  if (!id) throw new Error(`Sync ${table}:(missing) is missing ${idField}`);
  const payload = decodeSyncPayload(record, table, id);
  const payloadId = read(payload[idField]);
  if (!payloadId) throw new Error(`Sync ${table}:${id} payloadJson is missing ${idField}`);
  // Without this check, the content of one record could be stored under the id of another.
  if (payloadId !== id) {
    throw new Error(`Sync ${table}:${id} payloadJson ${idField} does not match DTO ${idField}`);
  }
  return { id, payload };
}

function decodeSyncPayload(record: SyncRecord, table: string, id: string): Record<string, unknown> {
  const name = `Sync ${table}:${id}`;
  const json = record.payloadJson?.trim();
  if (!json) throw new Error(`${name} is missing payloadJson`);
  let payload: unknown;
  try {
    payload = JSON.parse(json);
  } catch (failure) {
    throw new Error(`${name} payloadJson is invalid: ${(failure as Error).message}`);
  }
  // Text such as `7` parses without an error, so the shape needs a check of its own.
  if (!isRecord(payload)) throw new Error(`${name} payloadJson must be an object`);
  return payload;
}
