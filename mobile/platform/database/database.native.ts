import { File } from 'expo-file-system';
import { defaultDatabaseDirectory, openDatabaseAsync } from 'expo-sqlite';
import { connectExpo } from './expoConnection';
import type { OpenOptions, Sqlite } from './sqlite';

export async function openSqlite(name: string, { afresh = false }: OpenOptions = {}): Promise<Sqlite> {
  if (afresh) setAside(name);
  return connectExpo(await openDatabaseAsync(`${name}.db`), 'PRAGMA journal_mode = WAL');
}

/** Removes the copy of a damaged file, if there is one. */
export async function forgetDamaged(name: string): Promise<void> {
  for (const ending of ['-wal', '-shm', '']) {
    const file = new File(`file://${defaultDatabaseDirectory}/${name}.damaged.db${ending}`);
    if (file.exists) file.delete();
  }
}

/** The journals are moved first. If one stayed, SQLite would apply it to the new file. */
function setAside(name: string) {
  for (const ending of ['-wal', '-shm', '']) {
    const file = new File(`file://${defaultDatabaseDirectory}/${name}.db${ending}`);
    const aside = new File(`file://${defaultDatabaseDirectory}/${name}.damaged.db${ending}`);
    if (file.exists) file.moveSync(aside, { overwrite: true });
  }
}
