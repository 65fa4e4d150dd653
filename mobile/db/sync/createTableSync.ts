/*
 * Builds the adaptor through which the sync engine handles one table. For a push, `getPending`
 * selects rows, `buildPush` turns them into server records, and `acknowledge` settles them by the
 * answer. For a pull, `applyPulled` checks the records, leaves out what may be this device's own
 * past, and has the table store the rest.
 */
import { type SyncedTable, syncIdFields, type SyncRecord } from '@corvanta/shared/src/sync/protocol';
import { acknowledgePendingPush } from './push/acknowledgePendingPush';
import { applyPulledRecordTableChanges, type PulledTableChanges } from './pull/applyPulledRecordTableChanges';
import { hasPendingPushChanges } from './push/pendingPush';
import type { ClassifyOverride } from './push/pushRejections';
import { getWaitingIds } from './push/pushRetries';
import { findSentRows } from './push/sentRows';
import { normalizeSyncIds } from './syncAnswer';
import type { PendingPushChanges, PendingSelection, SyncAdaptor } from '../syncTypes';

interface TableSync<Pushed> {
  tableName: SyncedTable;
  idOf: (record: Pushed) => string;
  toDto: (record: Pushed) => SyncRecord;
  getPendingSyncChanges: (selection: PendingSelection) => Promise<PendingPushChanges<Pushed>>;
  applySyncChanges: (changes: PulledTableChanges) => Promise<void>;
  markSynced: (resolved: PendingPushChanges<Pushed>, versionTokens?: Record<string, string>) => Promise<void>;
  /**
   * A newer record replaces a pending row. So the device must recognise its own earlier changes when they come back.
   */
  yieldsToNewer?: boolean;
  classifyOverride?: ClassifyOverride | undefined;
}

/** Builds the engine's handling of a table from the functions that the table provides. */
export function createTableSync<Pushed>(table: TableSync<Pushed>): SyncAdaptor<Pushed> {
  const { tableName, toDto } = table;
  const requireId = (record: Pushed) => {
    // An id of blanks counts as missing, and stopping here keeps a row without an id from being
    // matched with others.
    const id = table.idOf(record).trim();
    if (!id) throw new Error(`Sync ${tableName} pending row is missing its id`);
    return id;
  };

  /** Leaves out records that may be this device's own earlier changes, if the person has changed the row since. */
  async function withoutOwnPast({ updated, deleted }: PulledTableChanges): Promise<PulledTableChanges> {
    const idOfPulled = (record: SyncRecord) => String(record[syncIdFields[tableName]]);
    const sent = await findSentRows(tableName, [...updated.map(idOfPulled), ...deleted]);
    if (sent.length === 0) return { updated, deleted };
    const pending = await table.getPendingSyncChanges({ only: sent });
    const edited = new Set([...pending.created, ...pending.updated].map(requireId));
    // A pending deletion doesn't hold back a pulled deletion, since both want the same. A pending
    // edit does, or the person's newer change would be lost with the row.
    const changed = new Set([...edited, ...pending.deleted]);
    // Unless the table yields to newer records, it receives updates even for rows with pending
    // changes, and `applySyncChanges` has to deal with them.
    return {
      updated: table.yieldsToNewer ? updated.filter((record) => !changed.has(idOfPulled(record))) : updated,
      deleted: deleted.filter((id) => !edited.has(id)),
    };
  }

  return {
    tableName,
    hasPending: hasPendingPushChanges,
    // Rows that are waiting to be retried are left out. A limit of 0 is treated like none.
    getPending: (limit) =>
      table.getPendingSyncChanges({ except: getWaitingIds(tableName), ...(limit && { limit }) }),
    buildPush: ({ created, updated, deleted, ...rest }) => ({
      created: created.map(toDto),
      updated: updated.map(toDto),
      deleted: normalizeSyncIds(deleted),
      ...rest,
    }),
    // The filter runs only after all records have passed the check, so it can rely on each having
    // an id.
    applyPulled: (changes) =>
      applyPulledRecordTableChanges(tableName, changes, async (pulled) =>
        table.applySyncChanges(await withoutOwnPast(pulled)),
      ),
    acknowledge: (data, pending) =>
      acknowledgePendingPush({
        tableName,
        data,
        pending,
        requireId,
        markResolved: table.markSynced,
        classifyOverride: table.classifyOverride,
      }),
  };
}
