import { secureStore } from '#/platform/storage/secureStore';
import { keepSecureItem } from './secureItems';

/** Spread this into `createPersistedExternalStore` to keep the value as JSON in the secure store under this key. */
export const secureJson = (key: string) => ({
  read: () => secureStore.getSync(key),
  write: (text: string) => keepSecureItem(key, text),
  parse: (text: string): unknown => JSON.parse(text),
  serialize: (value: unknown) => JSON.stringify(value),
});
