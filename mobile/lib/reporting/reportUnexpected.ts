import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { isOnline } from '#/lib/connectivity/connectivity';
import { isDiskFull } from '#/platform/database/sqlite';
import { reporter } from './reporter';

/** What the language itself throws, and what ours throws without saying what kind of failure it is. */
const UNNAMED: readonly unknown[] = [Error, TypeError, RangeError, ReferenceError, SyntaxError];

/** No network, a full disk, and what the server, the phone or the person refuses: those have a status, a code or a class. */
function isExpected(failure: unknown): boolean {
  const { status, code, isNetworkError, constructor } = toRecord(failure);
  if (isNetworkError === true || typeof status === 'number' || code !== undefined) return true;
  if (!UNNAMED.includes(constructor)) return failure instanceof Error;
  // Without a network, `fetch` fails with the same class as a mistake in the code.
  return isDiskFull(failure) || (failure instanceof TypeError && !isOnline());
}

/**
 * For work that nobody waits for and that may fail: `refresh().catch(reportUnexpected)`. What can't be helped passes, and a
 * mistake in the code is reported.
 */
export function reportUnexpected(failure: unknown): undefined {
  if (!isExpected(failure)) reporter.captureException(failure, { level: 'warning' });
}
