import { inStore } from './indexedDb';
import type { KeyValueStore } from './storage';

export const keyValueStore: KeyValueStore = {
  get: async (key) => (await inStore<string>('plain', 'readonly', (store) => store.get(key))) ?? null,
  set: (key, value) => keyValueStore.setMany([[key, value]]),
  remove: (key) => keyValueStore.removeMany([key]),
  keys: async () => ((await inStore('plain', 'readonly', (store) => store.getAllKeys())) ?? []).map(String),
  setMany: async (entries) => {
    await inStore('plain', 'readwrite', (store) => {
      for (const [key, value] of entries) store.put(value, key);
      // A page that is being closed never gets to end its transactions by itself.
      store.transaction.commit();
      return undefined;
    });
  },
  removeMany: async (keys) => {
    await inStore('plain', 'readwrite', (store) => {
      for (const key of keys) store.delete(key);
      return undefined;
    });
  },
};
