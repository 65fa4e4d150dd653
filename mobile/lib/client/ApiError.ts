import { type ApiErrorBody, type ApiFailure, REQUEST_CANCELED } from '@corvanta/shared/src/api/client';

/**
 * The server refused a request. The error keeps nothing of the request itself, because errors are logged and headers
 * or bodies may be secret.
 */
export class ApiError extends Error implements ApiFailure {
  override readonly name = 'ApiError';
  readonly status: number;
  readonly error: unknown;

  constructor(status: number, body: unknown) {
    super((body as ApiErrorBody | null | undefined)?.message ?? `The server answered with status ${status}.`);
    this.status = status;
    this.error = body;
  }
}

/** The caller cancelled the request, or its session ended before the answer came. */
export class CanceledError extends Error implements ApiFailure {
  override readonly name = 'CanceledError';
  readonly code = REQUEST_CANCELED;
}
