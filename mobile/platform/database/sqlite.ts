export type SqliteValue = string | number | null;

/** One connection. Await each statement whose order matters. */
export interface Sqlite {
  /** Runs SQL without arguments: one statement or several. */
  exec(sql: string): Promise<void>;
  run(sql: string, args: readonly SqliteValue[]): Promise<void>;
  all<Row extends object>(sql: string, args: readonly SqliteValue[]): Promise<Row[]>;
  close(): Promise<void>;
}

export interface OpenOptions {
  /** Sets aside the file that is there, and begins a new one. */
  afresh?: boolean;
}

/**
 * Whether the file is damaged or no database at all: SQLite's errors 11 and 26. In the browser the driver only
 * passes on their texts, which are never translated.
 */
export const isDamage = (failure: unknown) =>
  failure instanceof Error &&
  /database disk image is malformed|malformed database schema|file is not a database/.test(failure.message);

/** Whether the connection can't reach its file any more. Opening the database anew helps. */
export const isConnectionLost = (failure: unknown) =>
  failure instanceof Error && /disk I\/O error|FileSystemSyncAccessHandle/.test(failure.message);

export const isDiskFull = (failure: unknown) =>
  failure instanceof Error && /database or disk is full/.test(failure.message);

/** The browser lets only one tab use the database. */
export class DatabaseInUseError extends Error {
  override readonly name = 'DatabaseInUseError';
  readonly code = 'database_in_use';

  constructor() {
    super('Corvanta is open in another tab');
  }
}
