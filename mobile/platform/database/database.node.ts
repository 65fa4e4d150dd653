import { join } from 'node:path';
import { DatabaseSync, type StatementSync } from 'node:sqlite';
import type { Sqlite, SqliteValue } from './sqlite';

/** For tests: a file in the folder that CORVANTA_DATABASE_FOLDER names, else a database in memory. */
export async function openSqlite(name: string): Promise<Sqlite> {
  const folder = process.env['CORVANTA_DATABASE_FOLDER'];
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
