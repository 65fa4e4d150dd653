import type { SyncedTable, SyncResponse } from '@corvanta/shared/src/sync/protocol';
import { filterAcceptedPendingPushChanges, getPendingPushIds, hasPendingPushChanges } from './pendingPush';
import {
  type ClassifyOverride,
  getRejectedPendingChanges,
  getTerminalRejectedIds,
  isRetryableRejection,
  reportSyncPushRejections,
} from './pushRejections';
import { clearPushRetryState, recordRetryableRejections } from './pushRetries';
import { getAcceptedIds, requireAcknowledgement } from '../syncAnswer';
import type { PendingPushChanges } from '../../syncTypes';

interface PushAnswer<Pushed> {
  tableName: SyncedTable;
  data: Partial<SyncResponse>;
  /** What was pushed of this table. */
  pending: PendingPushChanges<Pushed>;
  requireId: (record: Pushed) => string;
  markResolved: (
    resolved: PendingPushChanges<Pushed>,
    versionTokens?: Record<string, string>,
  ) => Promise<void>;
  classifyOverride?: ClassifyOverride | undefined;
}

/**
 * Reads the answer to a push for one table. Rows that the server accepted or will never accept are settled. Rows
 * that it refused for now wait a while. Rows that it doesn't mention are sent again with the next push.
 */
export async function acknowledgePendingPush<Pushed>({
  tableName,
  data,
  pending,
  requireId,
  markResolved,
  classifyOverride,
}: PushAnswer<Pushed>): Promise<void> {
  if (!hasPendingPushChanges(pending)) return;
  const acknowledgement = requireAcknowledgement(data, tableName);
  const pushedIds = getPendingPushIds(pending, requireId);
  const rejections = getRejectedPendingChanges(acknowledgement, pushedIds);
  reportSyncPushRejections(tableName, rejections);
  recordRetryableRejections(
    tableName,
    rejections.filter((rejection) => isRetryableRejection(rejection, classifyOverride)),
  );
  const resolvedIds = new Set([
    ...getAcceptedIds(acknowledgement).filter((id) => pushedIds.has(id)),
    ...getTerminalRejectedIds(rejections, classifyOverride),
  ]);
  clearPushRetryState(tableName, resolvedIds);

  const resolved = filterAcceptedPendingPushChanges(pending, resolvedIds, requireId);
  if (hasPendingPushChanges(resolved)) await markResolved(resolved, acknowledgement.versionTokens);
}
