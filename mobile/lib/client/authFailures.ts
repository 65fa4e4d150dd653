import { REQUEST_CANCELED } from '@corvanta/shared/src/api/client';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getFailureStatus } from './apiErrors';

const TEMPORARY = [0, 408, 425, 429];

/** Whether a failure says nothing about the tokens: no answer, a time-out, or a server in trouble. */
export function isTransientFailure(failure: unknown) {
  const status = getFailureStatus(failure);
  if (status !== undefined) return status >= 500 || TEMPORARY.includes(status);
  const { isNetworkError, code } = toRecord(failure);
  return isNetworkError === true || code === REQUEST_CANCELED;
}

/** Whether the server refused the token that was sent, for good. */
export const isRefusedToken = (failure: unknown) => isRefusalStatus(getFailureStatus(failure));

export const isRefusalStatus = (status: number | undefined) => status === 401 || status === 403;
