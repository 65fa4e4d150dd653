import { keyValueStore } from '#/platform/storage/keyValueStore';
import type { PersonalStorage } from './createPersonalStore';
import { keyForUser } from './secureItems';

/**
 * Keeps the value of a personal store as JSON under this key. `read` turns whatever was stored into a valid value,
 * field by field.
 */
export const personalJson = <Value>(
  key: string,
  read: (stored: unknown) => Value,
): PersonalStorage<Value> => ({
  load: async (personId) => {
    const own = keyForUser(key, personId);
    const text = await keyValueStore.get(own);
    try {
      return read(JSON.parse(text ?? 'null'));
    } catch {
      // The next save takes its place, and somebody may still want to look at it.
      await keyValueStore.set(`${own}.unreadable`, text ?? '');
      return read(null);
    }
  },
  save: (value, personId) => keyValueStore.set(keyForUser(key, personId), JSON.stringify(value)),
});
