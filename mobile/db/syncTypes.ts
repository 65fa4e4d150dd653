import type { SyncedTable, SyncResponse, TableChangeSet } from '@corvanta/shared/src/sync/protocol';

/** What must still be pushed of a row. "local_only" is for workout programs, which are never pushed. */
export type LocalSyncStatus =
  | 'synced'
  | 'pending_create'
  | 'pending_update'
  | 'pending_delete'
  | 'local_only';

/** One record on its way between a table and the sync engine. */
export interface LocalSyncRecord {
  id: string;
  /** The server version of the record, ISO 8601 text. */
  updatedAt: string | null;
  payloadJson: string | null;
}

export interface PendingPushChanges<Pushed = LocalSyncRecord> {
  created: Pushed[];
  updated: Pushed[];
  deleted: string[];
  /** Of workouts: the server versions that the person saw of what is deleted, by id. */
  deletedVersions?: Record<string, string>;
}

/** Thousands of rows can wait: a push needs the payloads of its own chunk, not of all. */
export interface PendingSelection {
  /** Only these records. */
  only?: readonly string[];
  /** Without these records, which wait because the server refused them for now. */
  except?: readonly string[];
  /** The most rows to read: created before updated before deleted. */
  limit?: number;
}

/** How the sync engine handles one table. */
export interface SyncAdaptor<Pushed = LocalSyncRecord> {
  readonly tableName: SyncedTable;
  hasPending(pending: PendingPushChanges<Pushed>): boolean;
  /** The rows to push now, without those that wait out a back-off. */
  getPending(limit?: number): Promise<PendingPushChanges<Pushed>>;
  buildPush(chunk: PendingPushChanges<Pushed>): TableChangeSet;
  applyPulled(changes: TableChangeSet | undefined): Promise<void>;
  acknowledge(response: Partial<SyncResponse>, chunk: PendingPushChanges<Pushed>): Promise<void>;
}
