/** Thrown by a route to answer with a failure; the message is meant for the person at the phone. */
export class Refusal extends Error {
  readonly statusCode: number;
  readonly code: string | undefined;
  readonly data: unknown;

  constructor(statusCode: number, message: string, code?: string, data?: unknown) {
    super(message);
    this.statusCode = statusCode;
    this.code = code;
    this.data = data;
  }
}
