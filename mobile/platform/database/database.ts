import { openDatabaseAsync } from 'expo-sqlite';
import { connectExpo } from './expoConnection';
import type { Sqlite } from './sqlite';

export async function openSqlite(name: string): Promise<Sqlite> {
  const connection = connectExpo(await openDatabaseAsync(`${name}.db`));
  await connection.exec('PRAGMA journal_mode = WAL');
  return connection;
}
