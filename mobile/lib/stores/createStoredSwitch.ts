import { secureStore } from '#/platform/storage/secureStore';
import { createPersistedExternalStore } from './createPersistedExternalStore';
import { keepSecureItem } from './secureItems';

/** A switch that this device remembers as one of two texts. */
export const createStoredSwitch = (key: string, initialValue: boolean, [on, off] = ['true', 'false']) =>
  createPersistedExternalStore<boolean>({
    initialValue,
    read: () => secureStore.getSync(key),
    write: (text) => keepSecureItem(key, text),
    parse: (text) => text === on,
    serialize: (isOn) => (isOn ? on : off),
    sanitize: (value) => value === true,
  });
