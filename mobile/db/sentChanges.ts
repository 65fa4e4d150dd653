import { shouldClearPendingPayloadAck } from './sync/shouldClearPendingPayloadAck';
import type { PendingPushChanges } from './sync/types';

/** A row as it was sent: its text, or its deletion. */
type Sent = { payloadJson: string | null } | 'deletion';

/** What a push sent, by id. Of several changes of one id the deletion counts, else the last. */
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

/** Whether the answer to the push settles the row, or whether it changed since it was sent. */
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
