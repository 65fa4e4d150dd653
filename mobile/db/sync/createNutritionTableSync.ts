/*
 * Connects a local table of whole records to the sync engine. Rows on their way out have `id`
 * renamed to the server's id field for that table, and pulled records have it renamed back. The
 * remaining work is left to `createTableSync` and to the local table.
 */
import type { SyncedTable, SyncRecord } from '@corvanta/shared/src/sync/protocol';
import { syncIdFields } from '@corvanta/shared/src/sync/protocol';
import type { LocalSyncedTable } from '../createLocalNutritionTable';
import { createTableSync } from './createTableSync';
import type { ClassifyOverride } from './push/pushRejections';
import type { LocalSyncRecord, SyncAdaptor } from '../syncTypes';

/** Syncs one of the tables whose rows keep whole records. Its name is the same here and at the server. */
export function createNutritionTableSync(
  tableName: SyncedTable,
  local: Pick<LocalSyncedTable<object>, 'getPendingSyncChanges' | 'applySyncChanges' | 'markSynced'>,
  classifyOverride?: ClassifyOverride,
): SyncAdaptor {
  const idField = syncIdFields[tableName];
  return createTableSync<LocalSyncRecord>({
    tableName,
    idOf: ({ id }) => id,
    toDto: envelope(idField),
    getPendingSyncChanges: (selection) => local.getPendingSyncChanges(selection),
    // A missing time or payload becomes null, so the local table gets the same three fields for
    // every record, and other fields are left out.
    applySyncChanges: ({ updated, deleted }) =>
      local.applySyncChanges({
        updated: updated.map(({ updatedAt = null, payloadJson = null, ...record }) => ({
          id: String(record[idField]),
          updatedAt,
          payloadJson,
        })),
        deleted,
      }),
    markSynced: (resolved, versionTokens) => local.markSynced(resolved, versionTokens),
    classifyOverride,
  });
}

const envelope =
  (idField: string) =>
  ({ id, updatedAt, payloadJson }: LocalSyncRecord): SyncRecord => ({
    [idField]: id,
    updatedAt,
    payloadJson,
  });
