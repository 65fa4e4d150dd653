import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import type { PersonalStorage } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { keyForUser } from '#/lib/stores/deviceItems';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { deviceStore } from '#/platform/storage/deviceStore';

/**
 * Where each person's meals leave what they have taught. Browsers may still have it from before, for all persons
 * together in the device store.
 */
export function taughtStorage<Value>(key: string, read: (stored: unknown) => Value): PersonalStorage<Value> {
  const own = personalJson(key, read);
  return {
    ...own,
    load: async (personId) => {
      if ((await keyValueStore.get(keyForUser(key, personId))) !== null) return own.load(personId);
      const shared = await deviceStore.get(key);
      return read(shared && toRecord(JSON.parse(shared))[personId]);
    },
  };
}
