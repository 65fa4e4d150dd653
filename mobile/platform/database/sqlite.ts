export type SqliteValue = string | number | null;

/** One connection. Where the order of statements matters, each is awaited before the next. */
export interface Sqlite {
  /** Runs SQL without arguments: one statement or several. */
  exec(sql: string): Promise<void>;
  run(sql: string, args: readonly SqliteValue[]): Promise<void>;
  all<Row extends object>(sql: string, args: readonly SqliteValue[]): Promise<Row[]>;
  close(): Promise<void>;
}

/** The browser lets only one tab use the database. */
export class DatabaseInUseError extends Error {
  override readonly name = 'DatabaseInUseError';
  readonly code = 'database_in_use';

  constructor() {
    super('Corvanta is open in another tab');
  }
}
