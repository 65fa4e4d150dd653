import type { ServerContext } from './context.ts';

/** Does synchronous work on the database whole or not at all. */
export function inTransaction<Result>({ database }: ServerContext, work: () => Result): Result {
  database.exec('BEGIN');
  try {
    const result = work();
    database.exec('COMMIT');
    return result;
  } catch (failure) {
    // A full disk has ended it already, and a second failure would hide the first.
    if (database.isTransaction) database.exec('ROLLBACK');
    throw failure;
  }
}
