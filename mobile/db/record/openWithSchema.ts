import type { Sqlite } from '#/platform/database/sqlite';
import type { Tables } from './columns';
import { createTableSql, type TableShape } from './tableShape';

export interface Schema<T extends Tables> {
  readonly version: number;
  readonly tables: T;
  /** The statements that lead to a version from the one before it. */
  readonly migrations?: Readonly<Record<number, readonly string[]>>;
}

export async function openWithSchema<T extends Tables>(
  openSqlite: () => Promise<Sqlite>,
  schema: Schema<T>,
  shapes: readonly TableShape[],
): Promise<Sqlite> {
  try {
    const sqlite = await openSqlite();
    try {
      await migrate(sqlite, schema, shapes);
    } catch (failure) {
      // Left open, it would keep the next attempt out.
      await sqlite.close().catch(() => undefined);
      throw failure;
    }
    return sqlite;
  } catch (failure) {
    console.error('The local database could not be opened', failure);
    throw failure;
  }
}

async function migrate<T extends Tables>(
  sqlite: Sqlite,
  schema: Schema<T>,
  shapes: readonly TableShape[],
): Promise<void> {
  const [found] = await sqlite.all<{ user_version: number }>('PRAGMA user_version', []);
  const steps = stepsFrom(found?.user_version ?? 0, schema, shapes);
  if (steps.length === 0) return;
  const statements = ['BEGIN', ...steps, `PRAGMA user_version = ${schema.version}`, 'COMMIT'];
  await sqlite.exec(statements.join(';\n'));
}

function stepsFrom<T extends Tables>(
  found: number,
  schema: Schema<T>,
  shapes: readonly TableShape[],
): readonly string[] {
  if (found === schema.version) return [];
  if (found > schema.version) throw new Error(`The local database has version ${found}: update Corvanta`);
  if (found === 0) {
    return [
      'CREATE TABLE marks (key TEXT PRIMARY KEY, value TEXT NOT NULL)',
      ...shapes.flatMap(createTableSql),
    ];
  }
  return Array.from({ length: schema.version - found }, (_, index) => found + 1 + index).flatMap(
    (version) => {
      const steps = schema.migrations?.[version];
      if (!steps) throw new Error(`No migration leads to version ${version}`);
      return steps;
    },
  );
}
