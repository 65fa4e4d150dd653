import { registerDatabaseSyncOnReconnect, triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { changeRecordOwner } from './recordOwner';
import { stopSync, syncDatabase } from './syncDatabase';

/** Call this once at the start, before a person is signed in. */
export function initDatabaseSync(): void {
  registerDatabaseSyncOnReconnect(() => triggerBackgroundSync(syncDatabase));
  registerSignOutCleanup(stopSync);
  onUserChange(async (change) => {
    await stopSync();
    await changeRecordOwner(change);
  });
}
