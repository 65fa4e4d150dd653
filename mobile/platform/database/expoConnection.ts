import type { SQLiteDatabase, SQLiteStatement } from 'expo-sqlite';
import type { Sqlite, SqliteValue } from './sqlite';

const IDLE_STATEMENTS = 64;

/**
 * A connection that keeps its prepared statements: preparing and finalizing would double the calls to the native
 * side. A statement in use is out of the pool, since it has only one cursor.
 */
export async function connectExpo(database: SQLiteDatabase, settings: string): Promise<Sqlite> {
  try {
    await database.execAsync(settings);
  } catch (failure) {
    // An open connection would be returned again at the next try.
    await database.closeAsync().catch(() => undefined);
    throw failure;
  }
  const idle = new Map<string, SQLiteStatement>();

  async function keep(sql: string, statement: SQLiteStatement) {
    if (idle.has(sql)) return statement.finalizeAsync();
    idle.set(sql, statement);
    const [oldest] = idle;
    if (idle.size <= IDLE_STATEMENTS || !oldest) return;
    idle.delete(oldest[0]);
    await oldest[1].finalizeAsync();
  }

  async function using<Result>(sql: string, work: (statement: SQLiteStatement) => Promise<Result>) {
    const kept = idle.get(sql);
    idle.delete(sql);
    const statement = kept ?? (await database.prepareAsync(sql));
    try {
      const result = await work(statement);
      await keep(sql, statement);
      return result;
    } catch (failure) {
      await statement.finalizeAsync().catch(() => undefined);
      throw failure;
    }
  }

  return {
    exec: (sql) => database.execAsync(sql),
    run: (sql, args) =>
      using(sql, async (statement) => {
        await statement.executeAsync([...args]);
      }),
    all: <Row extends object>(sql: string, args: readonly SqliteValue[]) =>
      using(sql, async (statement) => (await statement.executeAsync<Row>([...args])).getAllAsync()),
    close: () => database.closeAsync(),
  };
}
