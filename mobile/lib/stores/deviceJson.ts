import { deviceStore } from '#/platform/storage/deviceStore';
import { keepDeviceItem } from './deviceItems';

/** Spread this into `createPersistedExternalStore` to keep the value as JSON in the device store under this key. */
export const deviceJson = (key: string) => ({
  read: () => deviceStore.getSync(key),
  write: (text: string) => keepDeviceItem(key, text),
  parse: (text: string): unknown => JSON.parse(text),
  serialize: (value: unknown) => JSON.stringify(value),
});
