import { conventionRows, fetchRowsOf, getRecordId, getRowsByIds } from './conventionRows';
import { database } from './database';
import { getPendingChanges, versionOf } from './getPendingChanges';
import { readPulledRecords } from './readPulledRecords';
import { sortBy, where, type Clause, type Condition } from './record/clauses';
import { toPropertyName, type Values } from './record/columns';
import type { Live } from './record/live';
import type { Change } from './record/types';
import {
  clearTablePermanently,
  parseJsonSafely,
  prepareBatchUpdate,
  prepareSave,
  toEpochMs,
  toSyncStatus,
  toTombstone,
} from './rowFunctions';
import type { ConventionColumns, ConventionRow, ConventionTable, LocalTables } from './schema';
import { collectSentChanges, isSettledBy } from './sentChanges';
import { surroundings } from './surroundings';
import type { LocalSyncRecord, LocalSyncStatus, PendingPushChanges, PendingSelection } from './syncTypes';

type ColumnOf<Name extends ConventionTable> = keyof LocalTables[Name]['columns'] & string;

interface Options<Name extends ConventionTable, Payload extends object> {
  table: Name;
  idColumn: ColumnOf<Name>;
  payloadId: (payload: Payload) => string | null | undefined;
  /** Copies the payload's query fields into the row's columns. */
  denormalize?: (row: Partial<Values<LocalTables[Name]['columns']>>, payload: Payload) => void;
  /** A record with an unsent change stays, even if the server deletes it. */
  keepsUnsent?: boolean;
  /** The server joins what several devices change, and must be told which version a change builds on. */
  isJoined?: boolean;
  /** Whether a record counts as deleted although it is stored and sent like any other. */
  isGone?: (payload: Payload) => boolean;
  /** Called with the records that a pull brought for the first time. */
  onRemoteInsert?: (payloads: Stored<Payload>[]) => void | Promise<void>;
}

/** A payload with the server version that the local copy is based on, or null if the server has given none. */
export type Stored<Payload> = Payload & { serverUpdatedAt?: string | null };

export interface PulledChanges {
  /** Known by the id in the payload. */
  updated?: readonly Omit<LocalSyncRecord, 'id'>[];
  deleted?: readonly string[];
}

export interface LocalSyncedTable<Payload extends object, Column extends string = string> {
  readonly table: ConventionTable;
  readonly idColumn: Column;
  /** The live payloads; with a column, in descending order of it. */
  observeAll(sortedBy?: Column): Live<Stored<Payload>[]>;
  observeWhere(conditions: readonly Condition<Column>[]): Live<Stored<Payload>[]>;
  fetchWhere(conditions: readonly Condition<Column>[]): Promise<Stored<Payload>[]>;
  /** Merges the payload's fields into the stored ones. The row then waits to be pushed. */
  upsert(payload: Stored<Payload>): Promise<void>;
  /**
   * Changes several records in one write. The callback gets the stored record, which may be a deleted one, and returns the
   * new one, or null to leave it.
   */
  change(
    ids: readonly string[],
    toNext: (stored: Stored<Payload> | null, id: string, isDeleted: boolean) => Stored<Payload> | null,
  ): Promise<void>;
  softDelete(id: string): Promise<void>;
  /** Stores what the server sent; rows with changes of their own keep them, unless the server deleted the record. */
  applySyncChanges(changes: PulledChanges): Promise<void>;
  /** Creates the rows that don't exist. A deleted record still has its row, so it isn't created again. */
  insertMissing(records: readonly Omit<LocalSyncRecord, 'id'>[]): Promise<void>;
  getPendingSyncChanges(selection?: PendingSelection): Promise<PendingPushChanges>;
  markSynced(
    acknowledged: Partial<PendingPushChanges>,
    versionTokens?: Readonly<Record<string, string>>,
  ): Promise<void>;
  clearLocal(): Promise<void>;
}

const OBSERVED = ['payload', 'updated_at', 'deleted_at', 'local_sync_status'] as const;

/** The operations of one synced table whose rows keep whole records. */
export function createLocalNutritionTable<Name extends ConventionTable, Payload extends object>({
  table,
  idColumn,
  payloadId,
  denormalize,
  keepsUnsent = false,
  isJoined = false,
  isGone = () => false,
  onRemoteInsert,
}: Options<Name, Payload>): LocalSyncedTable<Payload, ColumnOf<Name>> {
  const rows = conventionRows(table);
  const idProperty = toPropertyName(idColumn);

  const liveRows = (...clauses: Clause[]) => rows.query(where('deleted_at', '=', 0), ...clauses);
  const toPayloads = (found: ConventionRow[]) =>
    found.flatMap(({ payload }) => parseJsonSafely<Stored<Payload>>(payload) ?? []);

  const fillRow =
    (payload: Stored<Payload>, status: LocalSyncStatus, deletedAt = 0): Change<ConventionColumns> =>
    (row) => {
      const { updatedAt } = payload as { updatedAt?: unknown };
      const serverTime = toEpochMs(updatedAt) || toEpochMs(payload.serverUpdatedAt);
      Object.assign(row, { [idProperty]: payloadId(payload) });
      denormalize?.(row as Partial<Values<LocalTables[Name]['columns']>>, payload);
      row.updatedAt = (status === 'synced' && serverTime) || surroundings.now();
      row.deletedAt = deletedAt || (isGone(payload) ? surroundings.now() : 0);
      row.localSyncStatus = status;
      row.payload = JSON.stringify(payload);
    };

  const idsOf = (payloads: readonly Payload[]) => payloads.flatMap((payload) => payloadId(payload) ?? []);

  const change: LocalSyncedTable<Payload>['change'] = (ids, toNext) =>
    database.write(async () => {
      const stored = await getRowsByIds(table, ids);
      const changes = ids.flatMap((id) => {
        const row = stored.get(id);
        const before = parseJsonSafely<Stored<Payload>>(row?.payload);
        const next = toNext(before, id, (row?.deletedAt ?? 0) > 0);
        if (!next) return [];
        const serverUpdatedAt = next.serverUpdatedAt ?? before?.serverUpdatedAt ?? null;
        const status = row ? 'pending_update' : 'pending_create';
        return prepareSave(rows, row, fillRow({ ...next, serverUpdatedAt }, status));
      });
      await database.batch(changes);
    });

  return {
    table,
    idColumn,

    observeAll: (sortedBy) =>
      liveRows(...(sortedBy ? [sortBy(sortedBy, 'desc')] : []))
        .observeWithColumns(OBSERVED)
        .map(toPayloads),
    observeWhere: (conditions) =>
      liveRows(...conditions)
        .observeWithColumns(OBSERVED)
        .map(toPayloads),
    fetchWhere: async (conditions) => toPayloads(await liveRows(...conditions).fetch()),

    async upsert(payload) {
      const id = payloadId(payload);
      if (!id) throw new Error(`nutrition ${table} upsert: payload is missing its id`);
      await change([id], (stored) => ({ ...stored, ...payload }));
    },
    change,

    softDelete: (id) =>
      database.write(async () => {
        const now = surroundings.now();
        const found = await fetchRowsOf(table, [id]);
        await database.batch(found.map((row) => prepareBatchUpdate(row, toTombstone('pending_delete', now))));
      }),

    async applySyncChanges({ updated = [], deleted = [] }) {
      const payloads = readPulledRecords<Stored<Payload>>(updated, payloadId);
      const deletedIds = new Set(deleted.filter(Boolean));
      if (payloads.length === 0 && deletedIds.size === 0) return;

      const inserted: Stored<Payload>[] = [];
      await database.write(async () => {
        const now = surroundings.now();
        const stored = await getRowsByIds(table, idsOf(payloads));
        const changes = payloads.flatMap((payload) => {
          const id = payloadId(payload) ?? '';
          const row = stored.get(id);
          if (row) {
            return toSyncStatus(row.localSyncStatus) === 'synced'
              ? prepareBatchUpdate(row, fillRow(payload, 'synced'))
              : [];
          }
          const isDeleted = deletedIds.has(id);
          if (!isDeleted) inserted.push(payload);
          return rows.prepareCreate(fillRow(payload, 'synced', isDeleted ? now : 0));
        });
        const gone = (await fetchRowsOf(table, [...deletedIds])).filter(
          (row) => !keepsUnsent || toSyncStatus(row.localSyncStatus) === 'synced',
        );
        await database.batch([
          ...changes,
          ...gone.map((row) =>
            prepareBatchUpdate(row, (tombstone) => {
              tombstone.deletedAt = now;
              tombstone.localSyncStatus = 'synced';
            }),
          ),
        ]);
      });
      if (inserted.length > 0) await onRemoteInsert?.(inserted);
    },

    async insertMissing(records) {
      const payloads = readPulledRecords<Stored<Payload>>(records, payloadId);
      if (payloads.length === 0) return;
      await database.write(async () => {
        const stored = await getRowsByIds(table, idsOf(payloads));
        const missing = payloads.filter((payload) => !stored.has(payloadId(payload) ?? ''));
        await database.batch(missing.map((payload) => rows.prepareCreate(fillRow(payload, 'synced'))));
      });
    },

    getPendingSyncChanges: (selection) =>
      getPendingChanges(table, selection, (row: ConventionRow) => ({
        id: getRecordId(table, row),
        updatedAt: versionOf(row),
        payloadJson: row.payload,
      })),

    async markSynced(acknowledged, versionTokens = {}) {
      const sent = collectSentChanges(acknowledged, ({ id }) => id);
      if (sent.size === 0) return;
      await database.write(async () => {
        const found = await fetchRowsOf(table, [...sent.keys()]);
        const changes = found.flatMap((row) => {
          const id = getRecordId(table, row);
          const isSettled = isSettledBy(sent.get(id), row);
          const version = isJoined && row.deletedAt === 0 ? versionTokens[id] : undefined;
          if (!isSettled && !version) return [];
          return prepareBatchUpdate(row, (answered) => {
            if (isSettled) answered.localSyncStatus = 'synced';
            if (version) answered.payload = withVersion(row.payload, version);
          });
        });
        await database.batch(changes);
      });
    },

    clearLocal: () => clearTablePermanently(table),
  };
}

const withVersion = (payload: string, serverUpdatedAt: string) =>
  JSON.stringify({ ...parseJsonSafely<object>(payload), serverUpdatedAt });

/**
 * Stores a record that the server has just returned, so that it shows before the next pull. A row with an unsent
 * change keeps it.
 */
export const mirrorServerRecord = <Payload extends { updatedAt?: string }>(
  local: Pick<LocalSyncedTable<Payload>, 'applySyncChanges'>,
  record: Payload,
) =>
  local.applySyncChanges({
    updated: [{ updatedAt: record.updatedAt ?? null, payloadJson: JSON.stringify(record) }],
  });
