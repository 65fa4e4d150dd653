import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { deviceStore } from './deviceStore';
import type { SecretStore } from './storage';

/**
 * Android's store is slow, refuses items whose key is damaged, and can't list what it holds. So the secrets' names lie in the
 * device store, with an empty text.
 */
export const secretStore: SecretStore = {
  get: (key) => getItemAsync(key),
  set: async (key, value, { readableAfterFirstUnlock } = {}) => {
    const options = readableAfterFirstUnlock ? { keychainAccessible: AFTER_FIRST_UNLOCK } : {};
    await deviceStore.set(key, '');
    await setItemAsync(key, value, options);
  },
  remove: async (key) => {
    await deleteItemAsync(key);
    await deviceStore.remove(key);
  },
  keys: async () => (await deviceStore.keys()).filter((key) => deviceStore.getSync(key) === ''),
};
