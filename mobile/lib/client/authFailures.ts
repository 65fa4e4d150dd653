import { REQUEST_CANCELED } from '@corvanta/shared/src/api/client';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getFailureStatus } from './apiErrors';

const TEMPORARY = [0, 408, 425, 429];

/** Whether a failure says nothing about the tokens: there was no answer, or the server had a problem of its own. */
export function isTransientFailure(failure: unknown) {
  const status = getFailureStatus(failure);
  if (status !== undefined) return status >= 500 || TEMPORARY.includes(status);
  const { isNetworkError, code } = toRecord(failure);
  return isNetworkError === true || code === REQUEST_CANCELED;
}

/** Whether the server refused the token itself, so that sending it again is useless. */
export const isRefusedToken = (failure: unknown) => isRefusalStatus(getFailureStatus(failure));

/** Whether the token's owner has deleted their account. Any other refusal leaves room for their return. */
export const isOfDeletedAccount = (failure: unknown) =>
  isRefusedToken(failure) && toRecord(toRecord(failure).error).code === 'account_deleted';

export const isRefusalStatus = (status: number | undefined) => status === 401 || status === 403;
