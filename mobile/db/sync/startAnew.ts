import { database } from '../database';
import { forgetLastPull } from './pull/pullChanges';
import { forgetPushRetries } from './push/pushRetries';
import { assertOwnRecords } from './recordOwner';
import { stopSync } from './syncDatabase';
import { publishSyncState } from './syncState';
import { withDatabaseSyncLock } from './withDatabaseSyncLock';

/**
 * Has the device wait for its first sync again, with some of its tables emptied. Nothing is sent or fetched meanwhile,
 * and `empty` must not wait for a sync. Throws when the records belong to somebody else than the signed-in person.
 */
export async function startAnew(empty: () => Promise<unknown>): Promise<void> {
  await stopSync();
  await withDatabaseSyncLock(async () => {
    await assertOwnRecords();
    // This comes first: a pull that asks only for news would never fill a table again that was emptied before a failure.
    await database.write(forgetLastPull);
    try {
      await empty();
    } finally {
      forgetPushRetries();
      publishSyncState({ kind: 'never' });
    }
  });
}
