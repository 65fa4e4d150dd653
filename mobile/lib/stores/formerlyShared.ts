import { keyValueStore } from '#/platform/storage/keyValueStore';
import type { PersonalStorage } from './createPersonalStore';
import { personalJson } from './personalJson';
import { keyForUser } from './deviceItems';

/**
 * As `personalJson`, for what an earlier version kept under the key for everybody on this device: whoever is signed in first
 * gets that.
 */
export function formerlyShared<Value>(key: string, read: (stored: unknown) => Value): PersonalStorage<Value> {
  const own = personalJson(key, read);
  return {
    ...own,
    load: async (personId) => {
      const shared = await keyValueStore.get(key);
      if (shared !== null) {
        if ((await keyValueStore.get(keyForUser(key, personId))) === null) {
          await own.save(read(parse(shared)), personId);
        }
        await keyValueStore.remove(key);
      }
      return own.load(personId);
    },
  };
}

/** Some values were kept as plain text. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
