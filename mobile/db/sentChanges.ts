import { shouldClearPendingPayloadAck } from './sync/push/shouldClearPendingPayloadAck';
import type { PendingPushChanges } from './syncTypes';

/** A row as it was sent: its text, or that it was deleted. */
type Sent = { payloadJson: string | null } | 'deletion';

/** What a push sent, by id. If an id was sent several times, a deletion counts, else the last change. */
export function collectSentChanges<Pushed extends { payloadJson: string | null }>(
  { created = [], updated = [], deleted = [] }: Partial<PendingPushChanges<Pushed>>,
  idOf: (record: Pushed) => string,
): Map<string, Sent> {
  const sent = new Map<string, Sent>();
  for (const record of [...created, ...updated]) sent.set(idOf(record).trim(), record);
  for (const id of deleted) sent.set(id.trim(), 'deletion');
  sent.delete('');
  return sent;
}

/** Whether the answer settles the row. It doesn't if the row has changed since it was sent. */
export function isSettledBy(
  sent: Sent | undefined,
  row: { localSyncStatus: string; payload: string },
): boolean {
  if (!sent) return false;
  if (sent === 'deletion') return row.localSyncStatus === 'pending_delete';
  return shouldClearPendingPayloadAck({
    localSyncStatus: row.localSyncStatus,
    currentPayloadJson: row.payload,
    acknowledgedPayloadJson: sent.payloadJson,
  });
}
