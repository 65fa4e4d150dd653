import { toRecord } from '#/lib/client/apiErrors';

/** One line on why a stored session could not be confirmed. */
export function getErrorMessage(failure: unknown): string {
  const { error, message } = toRecord(failure);
  const candidates = failure instanceof Error ? [message] : [failure, toRecord(error).message, message];
  return (
    candidates.filter((text) => typeof text === 'string').find((text) => text.trim()) ??
    'Unknown connection error'
  );
}

/** All that is known of the failure, for whoever looks into it. */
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
