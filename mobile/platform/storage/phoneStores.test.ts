import { expect, test, vi } from 'vitest';

/** A phone's key store and its small databases, as earlier versions have left them. */
const phone = vi.hoisted(() => ({
  keyStore: new Map([
    ['cv-refresh-token', 'abc'],
    ['cv-keytags.ada', '{"own":[]}'],
  ]),
  databases: {
    settings: new Map([
      ['cv-refresh-token', ''],
      ['cv-keytags.ada', ''],
      ['cv-language', '"es-MX"'],
    ]),
  } as Record<string, Map<string, string>>,
}));

vi.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => phone.keyStore.get(key) ?? null,
  setItemAsync: async (key: string, text: string) => void phone.keyStore.set(key, text),
  deleteItemAsync: async (key: string) => void phone.keyStore.delete(key),
}));
vi.mock('expo-sqlite/kv-store', () => ({
  SQLiteStorage: class {
    items: Map<string, string>;
    constructor(name: string) {
      this.items = phone.databases[name] ??= new Map();
    }
    getItemSync = (key: string) => this.items.get(key) ?? null;
    setItem = async (key: string, text: string) => void this.items.set(key, text);
    removeItem = async (key: string) => void this.items.delete(key);
    getAllKeys = async () => [...this.items.keys()];
  },
}));
vi.mock('./deviceStore', () => vi.importActual('./deviceStore.ts')); // else it is the one for tests

test('a phone reads what earlier versions kept, encrypts each secret, and finds them all again', async () => {
  const { deviceStore } = await import('./deviceStore');
  const { secretStore } = await import('./secretStore.ts');
  expect(deviceStore.getSync('cv-language')).toBe('"es-MX"');
  expect(await secretStore.get('cv-refresh-token')).toBe('abc');

  await secretStore.set('door-code', '1234');
  expect(JSON.stringify([...(phone.databases['settings'] ?? [])])).not.toContain('1234');
  expect(await secretStore.keys()).toEqual(['cv-refresh-token', 'cv-keytags.ada', 'door-code']);

  for (const key of await secretStore.keys()) await secretStore.remove(key);
  expect([phone.keyStore.size, await deviceStore.keys()]).toEqual([0, ['cv-language']]);
});
