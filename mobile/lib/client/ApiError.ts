import { type ApiErrorBody, type ApiFailure, REQUEST_CANCELED } from '@corvanta/shared/src/api/client';

/**
 * The server's refusal of a request. It holds nothing of the request itself: failures are logged, and a header or a body
 * may be secret.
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

/** The caller gave the request up, or its session ended before the answer came. */
export class CanceledError extends Error implements ApiFailure {
  override readonly name = 'CanceledError';
  readonly code = REQUEST_CANCELED;
}
