import { getFailureStatus } from '#/lib/client/apiErrors';

/** What passes by itself: a session that ran out, a slow connection, too many requests. */
const PASSING = [401, 408, 429];

/** Whether the server refused an activity for good, so that sending it again is useless. */
export function isTerminalUpsertError(failure: unknown): boolean {
  const status = getFailureStatus(failure) ?? 0;
  return status >= 400 && status <= 499 && !PASSING.includes(status);
}
