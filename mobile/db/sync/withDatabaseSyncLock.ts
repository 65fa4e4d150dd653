import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
let last: Promise<unknown> = Promise.resolve();

/** Runs one task after another. A task that asks for the lock from inside would wait for itself. */
export function withDatabaseSyncLock<Result>(task: () => Promise<Result>): Promise<Result> {
  const turn = last.then(task);
  last = turn.catch(reportUnexpected);
  return turn;
}
