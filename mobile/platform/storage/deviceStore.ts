import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItem, getItemAsync, setItemAsync } from 'expo-secure-store';
import { SQLiteStorage } from 'expo-sqlite/kv-store';
import type { DeviceStore } from './storage';

/**
 * Only what opens accounts and doors is encrypted: Android's store is slow, refuses items whose key is damaged, and can't
 * list what it holds.
 */
const isSecret = (key: string) => /^cv-(\w+-token$|keytags)/.test(key);

/** All else, and the secrets' names with an empty text. */
const settings = new SQLiteStorage('settings');
settings.getItemSync(''); // makes the table, which two first readers at once would not

export const deviceStore: DeviceStore = {
  getSync: (key) => (isSecret(key) ? getItem(key) : settings.getItemSync(key)),
  get: (key) => (isSecret(key) ? getItemAsync(key) : settings.getItem(key)),
  set: async (key, value, { readableAfterFirstUnlock } = {}) => {
    await settings.setItem(key, isSecret(key) ? '' : value);
    if (!isSecret(key)) return;
    const options = readableAfterFirstUnlock ? { keychainAccessible: AFTER_FIRST_UNLOCK } : {};
    await setItemAsync(key, value, options);
  },
  remove: async (key) => {
    if (isSecret(key)) await deleteItemAsync(key);
    await settings.removeItem(key);
  },
  keys: () => settings.getAllKeys(),
};

/** The phone's store answers at once; the browser's must be read before the app's modules load. */
export const openDeviceStore = () => Promise.resolve();
