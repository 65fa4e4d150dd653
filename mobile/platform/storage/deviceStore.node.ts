import { afterTurns, device } from './device.node';
import type { DeviceStore } from './storage';

export const deviceStore: DeviceStore = {
  getSync: (key) => read(key),
  get: async (key) => {
    await afterTurns(1);
    return read(key);
  },
  set: async (key, value) => {
    await afterTurns(2);
    device.secure.set(key, value);
  },
  remove: async (key) => {
    await afterTurns(1);
    device.secure.delete(key);
  },
  keys: async () => [...device.secure.keys()],
};

export const openDeviceStore = () => Promise.resolve();

function read(key: string) {
  if (device.locked) throw new Error('User interaction is not allowed.');
  return device.secure.get(key) ?? null;
}
