import { getFailureMessage } from '#/lib/client/apiErrors';

/** One line that says why a stored session couldn't be confirmed. */
export const getErrorMessage = (failure: unknown): string =>
  getFailureMessage(failure) || 'Unknown connection error';

/** All details of the failure, for the developer who investigates it. */
export function getErrorDetails(failure: unknown): string | undefined {
  if (failure === undefined || failure === null) return undefined;
  if (typeof failure === 'string') return failure;
  if (failure instanceof Error) {
    const { cause, message } = failure;
    const reason = cause instanceof Error ? cause.message : cause;
    return typeof reason === 'string' ? `${message}\nCause: ${reason}` : message;
  }
  try {
    return JSON.stringify(failure, null, 2);
  } catch {
    return undefined;
  }
}
