/** Whether a row is settled by the answer to a push: only if it still is what was sent. */
export const shouldClearPendingPayloadAck = ({
  localSyncStatus,
  currentPayloadJson,
  acknowledgedPayloadJson,
}: {
  localSyncStatus: string;
  currentPayloadJson: string;
  acknowledgedPayloadJson: string | null;
}) =>
  localSyncStatus !== 'synced' &&
  localSyncStatus !== 'pending_delete' &&
  currentPayloadJson === acknowledgedPayloadJson;
