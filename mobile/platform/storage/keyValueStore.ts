import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { Storage } from 'expo-sqlite/kv-store';
import type { KeyValueStore } from './storage';

const RETRY_AFTER_MS = [50, 200, 1000];

export const keyValueStore: KeyValueStore = {
  get: (key) => Storage.getItem(key),
  set: (key, value) => write(() => Storage.setItem(key, value)),
  remove: (key) => write(() => Storage.removeItem(key)),
  keys: () => Storage.getAllKeys(),
  setMany: (entries) =>
    writeMany(
      `INSERT INTO storage (key, value) SELECT value ->> 0, value ->> 1 FROM json_each(?) WHERE true
       ON CONFLICT (key) DO UPDATE SET value = excluded.value`,
      entries,
    ),
  removeMany: (keys) => writeMany('DELETE FROM storage WHERE key IN (SELECT value FROM json_each(?))', keys),
};

/**
 * The library writes several entries by a second connection, which shuts out every other write meanwhile. This is one
 * statement on its first one.
 */
const writeMany = (sql: string, items: unknown[]) =>
  write(async () => (await openDatabase()).runAsync(sql, JSON.stringify(items)));

let database: SQLiteDatabase | undefined;

async function openDatabase() {
  if (!database) {
    await Storage.getItem(''); // makes the table
    database = await openDatabaseAsync('ExpoSQLiteStorage');
  }
  return database;
}

/** A write is refused while something else has locked the file. */
async function write(run: () => Promise<unknown>) {
  for (const pauseMs of RETRY_AFTER_MS) {
    try {
      await run();
      return;
    } catch {
      await new Promise((done) => setTimeout(done, pauseMs));
    }
  }
  await run();
}
