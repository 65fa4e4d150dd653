import type { DeviceStore } from './storage';

/**
 * A device's storage for tests. It outlives the app's modules, so a test that loads them anew has restarted the app.
 */
type Device = Record<'plain' | 'items' | 'secrets', Map<string, string>> & { locked: boolean };

const place = globalThis as typeof globalThis & { corvantaTestDevice?: Device };

export const device = (place.corvantaTestDevice ??= {
  plain: new Map(),
  items: new Map(),
  secrets: new Map(),
  locked: false,
});

export function wipeDevice() {
  device.plain.clear();
  device.items.clear();
  device.secrets.clear();
  device.locked = false;
}

/**
 * The storage answers with a delay, and a write takes longer than a removal. So a test fails if a caller doesn't
 * keep them in order.
 */
export async function afterTurns(turns: number) {
  for (let turn = 0; turn < turns; turn += 1) await new Promise((done) => setImmediate(done));
}

/** The store of such texts, which a locked device doesn't read. */
export function storeIn(items: Map<string, string>): DeviceStore {
  const read = (key: string) => {
    if (device.locked) throw new Error('User interaction is not allowed.');
    return items.get(key) ?? null;
  };
  return {
    getSync: read,
    get: async (key) => {
      await afterTurns(1);
      return read(key);
    },
    set: async (key, value) => {
      await afterTurns(2);
      items.set(key, value);
    },
    remove: async (key) => {
      await afterTurns(1);
      items.delete(key);
    },
    keys: async () => [...items.keys()],
  };
}
