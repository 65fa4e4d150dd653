import { keyValueStore } from '#/platform/storage/keyValueStore';
import type { KeyValueStore } from '#/platform/storage/storage';
import type { PersonalStorage } from './createPersonalStore';
import { keyForUser } from './deviceItems';

/**
 * Keeps the value of a personal store as JSON under this key. `read` turns whatever was stored into a valid value,
 * field by field. What opens doors or accounts belongs into the `secretStore`.
 */
export const personalJson = <Value>(
  key: string,
  read: (stored: unknown) => Value,
  store: Pick<KeyValueStore, 'get' | 'set'> = keyValueStore,
): PersonalStorage<Value> => ({
  load: async (personId) => {
    const own = keyForUser(key, personId);
    const text = await store.get(own);
    try {
      return read(JSON.parse(text ?? 'null'));
    } catch {
      // The next save takes its place, and somebody may still want to look at it.
      await store.set(`${own}.unreadable`, text ?? '');
      return read(null);
    }
  },
  save: (value, personId) => store.set(keyForUser(key, personId), JSON.stringify(value)),
});
