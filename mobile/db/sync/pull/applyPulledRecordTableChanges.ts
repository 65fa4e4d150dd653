import {
  type SyncedTable,
  syncIdFields,
  type SyncRecord,
  type TableChangeSet,
} from '@corvanta/shared/src/sync/protocol';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { type LeftOut, reportLeftOutRecords } from '../reportLeftOutRecords';
import { normalizeSyncIds, requireSyncArray } from '../syncAnswer';

export interface PulledTableChanges<Record = SyncRecord> {
  /** Every pulled record, new or changed. */
  updated: Record[];
  deleted: string[];
}

type Apply<Record> = (changes: PulledTableChanges<Record>) => Promise<void>;

/** Stores what was pulled for a table whose rows are made from the records as they came. */
export const applyPulledRecordTableChanges = (
  table: SyncedTable,
  changes: Partial<TableChangeSet> | undefined,
  apply: Apply<SyncRecord>,
) =>
  applyPulledChanges(table, changes, apply, (record) => {
    decodePulledRecord(table, record);
    return record;
  });

/**
 * Reads and stores what was pulled for a table. A record that can't be read or stored is left out and reported.
 * Otherwise the next pull would fail on it again, and the device would never get the others.
 */
export async function applyPulledChanges<Record>(
  table: SyncedTable,
  changes: Partial<TableChangeSet> | undefined,
  apply: Apply<Record>,
  read: (record: SyncRecord) => Record,
): Promise<void> {
  if (!changes) return;
  const created = requireSyncArray(changes.created, `${table}.created`);
  const updated = requireSyncArray(changes.updated, `${table}.updated`);
  const deleted = normalizeSyncIds(requireSyncArray(changes.deleted, `${table}.deleted`));
  const leftOut: LeftOut[] = [];

  const records = [...created, ...updated].flatMap((record) => {
    try {
      return [{ id: toId(table, record), record: read(record) }];
    } catch (failure) {
      leftOut.push({ id: toId(table, record), failure });
      return [];
    }
  });

  /** Splits the records in halves until the one is found that can't be stored. */
  async function store(part: typeof records, gone: string[] = []): Promise<void> {
    try {
      await apply({ updated: part.map(({ record }) => record), deleted: gone });
    } catch (failure) {
      const [first] = part;
      if (!first || !isFaultOfRecord(failure)) throw failure;
      if (part.length === 1) {
        leftOut.push({ id: first.id, failure });
      } else {
        const middle = part.length >> 1;
        await store(part.slice(0, middle));
        await store(part.slice(middle));
      }
      if (gone.length > 0) await store([], gone);
    }
  }
  await store(records, deleted);
  reportLeftOutRecords(table, leftOut);
}

/**
 * An error of our own code comes from an odd value in a record. An error of SQLite, such as a full disk, would
 * affect every record.
 */
const isFaultOfRecord = (failure: unknown) => failure instanceof TypeError || failure instanceof RangeError;

function toId(table: SyncedTable, record: unknown): string {
  const id = isRecord(record) ? record[syncIdFields[table]] : undefined;
  return typeof id === 'string' ? id : '';
}

/** The payload of a pulled record, which must name the record that it came with. */
export function decodePulledRecord(
  table: SyncedTable,
  record: SyncRecord,
  normalizeId = (id: string) => id,
): { id: string; payload: Record<string, unknown> } {
  const idField = syncIdFields[table];
  const read = (value: unknown) => (typeof value === 'string' ? normalizeId(value.trim()) : '');
  const id = read(record[idField]);
  if (!id) throw new Error(`Sync ${table}:(missing) is missing ${idField}`);
  const payload = decodeSyncPayload(record, table, id);
  const payloadId = read(payload[idField]);
  if (!payloadId) throw new Error(`Sync ${table}:${id} payloadJson is missing ${idField}`);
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
  if (!isRecord(payload)) throw new Error(`${name} payloadJson must be an object`);
  return payload;
}
