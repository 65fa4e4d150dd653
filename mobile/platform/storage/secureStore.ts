import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItem, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { SecureStore } from './storage';

export const secureStore: SecureStore = {
  getSync: (key) => getItem(key),
  get: (key) => getItemAsync(key),
  set: (key, value, { readableAfterFirstUnlock } = {}) =>
    setItemAsync(key, value, readableAfterFirstUnlock ? { keychainAccessible: AFTER_FIRST_UNLOCK } : {}),
  remove: (key) => deleteItemAsync(key),
};

/** The phone's store answers at once; the browser's must be read before the app's modules load. */
export const openSecureStore = () => Promise.resolve();
