import { afterTurns, device } from './device.node';
import type { KeyValueStore } from './storage';

export const keyValueStore: KeyValueStore = {
  get: async (key) => {
    await afterTurns(1);
    return device.plain.get(key) ?? null;
  },
  set: (key, value) => keyValueStore.setMany([[key, value]]),
  remove: (key) => keyValueStore.removeMany([key]),
  keys: async () => [...device.plain.keys()],
  setMany: async (entries) => {
    await afterTurns(2);
    for (const [key, value] of entries) device.plain.set(key, value);
  },
  removeMany: async (keys) => {
    await afterTurns(1);
    for (const key of keys) device.plain.delete(key);
  },
};
