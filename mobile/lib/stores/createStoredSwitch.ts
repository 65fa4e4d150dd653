import { deviceStore } from '#/platform/storage/deviceStore';
import { createPersistedExternalStore } from './createPersistedExternalStore';
import { keepDeviceItem } from './deviceItems';

/** A switch that this device remembers as one of two texts. */
export const createStoredSwitch = (key: string, initialValue: boolean, [on, off] = ['true', 'false']) =>
  createPersistedExternalStore<boolean>({
    initialValue,
    read: () => deviceStore.getSync(key),
    write: (text) => keepDeviceItem(key, text),
    parse: (text) => text === on,
    serialize: (isOn) => (isOn ? on : off),
    sanitize: (value) => value === true,
  });
