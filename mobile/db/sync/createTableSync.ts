import type { SyncedTable, SyncRecord } from '@corvanta/shared/src/sync/protocol';
import { acknowledgePendingPush } from './acknowledgePendingPush';
import { applyPulledRecordTableChanges, type PulledTableChanges } from './applyPulledRecordTableChanges';
import { hasPendingPushChanges } from './pendingPush';
import type { ClassifyOverride } from './pushRejections';
import { getWaitingIds } from './pushRetries';
import { findSentDeletions } from './sentDeletions';
import { normalizeSyncIds } from './syncAnswer';
import type { PendingPushChanges, PendingSelection, SyncAdaptor } from './types';

interface TableSync<Pushed> {
  tableName: SyncedTable;
  idOf: (record: Pushed) => string;
  toDto: (record: Pushed) => SyncRecord;
  getPendingSyncChanges: (selection: PendingSelection) => Promise<PendingPushChanges<Pushed>>;
  applySyncChanges: (changes: PulledTableChanges) => Promise<void>;
  markSynced: (resolved: PendingPushChanges<Pushed>, versionTokens?: Record<string, string>) => Promise<void>;
  classifyOverride?: ClassifyOverride | undefined;
}

/** What the engine does with any table that is pushed, from what the table itself can do. */
export function createTableSync<Pushed>(table: TableSync<Pushed>): SyncAdaptor<Pushed> {
  const { tableName, toDto } = table;
  const requireId = (record: Pushed) => {
    const id = table.idOf(record).trim();
    if (!id) throw new Error(`Sync ${tableName} pending row is missing its id`);
    return id;
  };

  async function findBroughtBack(deleted: readonly string[]): Promise<Set<string>> {
    const own = await findSentDeletions(tableName, deleted);
    if (own.length === 0) return new Set();
    const { created, updated } = await table.getPendingSyncChanges({ only: own });
    return new Set([...created, ...updated].map(requireId));
  }

  return {
    tableName,
    hasPending: hasPendingPushChanges,
    getPending: (limit) =>
      table.getPendingSyncChanges({ except: getWaitingIds(tableName), ...(limit && { limit }) }),
    buildPush: ({ created, updated, deleted }) => ({
      created: created.map(toDto),
      updated: updated.map(toDto),
      deleted: normalizeSyncIds(deleted),
    }),
    applyPulled: (changes) =>
      applyPulledRecordTableChanges(tableName, changes, async ({ updated, deleted }) => {
        const broughtBack = await findBroughtBack(deleted);
        await table.applySyncChanges({ updated, deleted: deleted.filter((id) => !broughtBack.has(id)) });
      }),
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
