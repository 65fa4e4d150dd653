import { hasPendingLocalSyncChanges } from '#/db/sync/hasPendingLocalSyncChanges';
import { hasUnsentRecords } from '#/lib/session/unsentRecords';

/** Whether this device has something of the person that the server lacks. */
export const hasUnsentChanges = async () =>
  (await Promise.all([hasPendingLocalSyncChanges(), hasUnsentRecords()])).includes(true);
