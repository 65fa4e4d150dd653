import { Storage } from 'expo-sqlite/kv-store';
import type { KeyValueStore } from './storage';

export const keyValueStore: KeyValueStore = {
  get: (key) => Storage.getItem(key),
  set: (key, value) => Storage.setItem(key, value),
  remove: (key) => Storage.removeItem(key),
  keys: () => Storage.getAllKeys(),
  setMany: (entries) => Storage.multiSet(entries),
  removeMany: (keys) => Storage.multiRemove(keys),
};
