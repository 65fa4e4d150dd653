import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItem, getItemAsync, setItemAsync } from 'expo-secure-store';
import { Storage } from 'expo-sqlite/kv-store';
import type { SecureStore } from './storage';

/** The phone's store can't list its items, so their names are kept beside it. */
const NAMES = 'cv-secure-names';

let names: Promise<Set<string>> | undefined;

const readNames = () =>
  (names ??= Storage.getItem(NAMES).then((text) => new Set(JSON.parse(text ?? '[]') as string[])));

async function noteName(key: string) {
  const known = await readNames();
  if (known.has(key)) return;
  known.add(key);
  await Storage.setItem(NAMES, JSON.stringify([...known]));
}

export const secureStore: SecureStore = {
  getSync: (key) => getItem(key),
  get: (key) => getItemAsync(key),
  set: async (key, value, { readableAfterFirstUnlock } = {}) => {
    await setItemAsync(
      key,
      value,
      readableAfterFirstUnlock ? { keychainAccessible: AFTER_FIRST_UNLOCK } : {},
    );
    await noteName(key).catch(() => (names = undefined)); // the item itself is there
  },
  remove: (key) => deleteItemAsync(key),
  keys: async () => [...(await readNames())],
};

/** The phone's store answers at once; the browser's must be read before the app's modules load. */
export const openSecureStore = () => Promise.resolve();
