import { database } from '#/db/database';
import { eraseRecordsOf } from '#/db/sync/recordOwner';
import { DELETED_ACCOUNT_KEY, forgetDeletedAccount, peekDeletedAccount } from '#/lib/session/deletedAccount';
import { getFormerPeople, keepFormerPeople } from '#/lib/session/userCache';
import { forgetDamaged } from '#/platform/database/database';
import { clearDeviceFolders } from '#/platform/files/deviceFolder';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { deviceStore } from '#/platform/storage/deviceStore';
import { secretStore } from '#/platform/storage/secretStore';

/**
 * Leaves a device as it was before the person of a deleted account came. Only what others keep on it stays: entries under
 * their ids, their unsent records, and the files that these name.
 */
export async function eraseDeletedAccount(): Promise<void> {
  const userId = peekDeletedAccount();
  if (userId === null) return;
  const others = (await getFormerPeople()).filter((id) => id !== userId);
  const isOthers = (key: string) => others.some((id) => key.includes(id));

  await eraseRecordsOf(userId);
  await forgetDamaged('corvanta');
  const keys = await keyValueStore.keys();
  await keyValueStore.removeMany(keys.filter((key) => !isOthers(key)));

  const kept = await Promise.all(keys.filter(isOthers).map((key) => keyValueStore.get(key)));
  const unsent = await database.fetchRaw<{ row_json: string }>('SELECT row_json FROM set_aside_rows');
  const texts = [...kept, ...unsent.map((row) => row.row_json)];
  await clearDeviceFolders((fileName) => texts.some((text) => text?.includes(fileName)));

  // The device store may name the secrets, so they go first.
  for (const store of [secretStore, deviceStore]) {
    const items = (await store.keys()).filter((key) => key !== DELETED_ACCOUNT_KEY && !isOthers(key));
    await Promise.all(items.map((key) => store.remove(key)));
  }
  await keepFormerPeople(others);
  await forgetDeletedAccount(); // last, so that an interrupted run is repeated
}
