import { SQLiteStorage } from 'expo-sqlite/kv-store';
import type { DeviceStore } from './storage';

const items = new SQLiteStorage('settings');
items.getItemSync(''); // makes the table, which two first readers at once would not

export const deviceStore: DeviceStore = {
  getSync: (key) => items.getItemSync(key),
  get: (key) => items.getItem(key),
  set: (key, value) => items.setItem(key, value),
  remove: (key) => items.removeItem(key),
  keys: () => items.getAllKeys(),
};

/** The phone's store answers at once; the browser's must be read before the app's modules load. */
export const openDeviceStore = () => Promise.resolve();
