import { commit, inStore } from './indexedDb';
import type { KeyValueStore } from './storage';

export const keyValueStore: KeyValueStore = {
  get: async (key) => (await inStore<string>('plain', 'readonly', (store) => store.get(key))) ?? null,
  set: (key, value) => keyValueStore.setMany([[key, value]]),
  remove: (key) => keyValueStore.removeMany([key]),
  keys: async () => ((await inStore('plain', 'readonly', (store) => store.getAllKeys())) ?? []).map(String),
  setMany: async (entries) => {
    await inStore('plain', 'readwrite', (store) => {
      for (const [key, value] of entries) store.put(value, key);
      return commit(store);
    });
  },
  removeMany: async (keys) => {
    await inStore('plain', 'readwrite', (store) => {
      for (const key of keys) store.delete(key);
      return commit(store);
    });
  },
};
