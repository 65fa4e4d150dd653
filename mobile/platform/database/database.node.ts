import { existsSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import { DatabaseSync, type StatementSync } from 'node:sqlite';
import type { OpenOptions, Sqlite, SqliteValue } from './sqlite';

/** For tests: a file in the folder that CORVANTA_DATABASE_FOLDER names, else a database in memory. */
export async function openSqlite(name: string, { afresh = false }: OpenOptions = {}): Promise<Sqlite> {
  const folder = process.env['CORVANTA_DATABASE_FOLDER'];
  if (folder && afresh) setAside(join(folder, name));
  const database = new DatabaseSync(folder ? join(folder, `${name}.db`) : ':memory:');
  database.exec('PRAGMA journal_mode = WAL');

  const statements = new Map<string, StatementSync>();
  const prepare = (sql: string) => {
    const kept = statements.get(sql);
    if (kept) return kept;
    const statement = database.prepare(sql);
    statements.set(sql, statement);
    return statement;
  };

  return {
    exec: async (sql) => database.exec(sql),
    run: async (sql, args) => {
      prepare(sql).run(...args);
    },
    all: async <Row extends object>(sql: string, args: readonly SqliteValue[]) =>
      prepare(sql).all(...args) as Row[],
    close: async () => database.close(),
  };
}

/** Tests look at the files themselves. */
export const forgetDamaged = async (_name: string) => undefined;

function setAside(path: string) {
  for (const ending of ['-wal', '-shm', '']) {
    const file = `${path}.db${ending}`;
    if (existsSync(file)) renameSync(file, `${path}.damaged.db${ending}`);
  }
}
