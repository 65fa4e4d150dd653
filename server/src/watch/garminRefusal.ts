/*
 * Gives each reason for refusing a send one status, one message and data that a client can act on.
 * `refuseSend` builds such a refusal from a code, and `toGarminRefusal` uses it to bring failures
 * thrown elsewhere to the same codes.
 */
import type { GarminErrorCodeEnum } from '@corvanta/shared/src/api/valueSets/garminErrorCodeEnum.generated';
import type { GarminError } from '@corvanta/shared/src/health/GarminSend';
import { Refusal } from '../api/refusal.ts';

/**
 * `satisfies` checks the codes against the shared enum but keeps the narrower key type, so
 * `refuseSend` accepts no code that lacks an answer here.
 */
const ANSWERS = {
  garmin_not_connected: [409, 'Your watch is not connected.'],
  garmin_permission_missing: [403, 'Your watch does not take this from Corvanta yet.'],
  garmin_transfer_consent_required: [403, 'Please agree first that this is copied.'],
  garmin_rate_limited: [429, 'Your watch takes no more right now.'],
  garmin_validation_error: [422, 'This holds nothing that a watch could lead through.'],
  garmin_too_many_steps: [422, 'This has more steps than a watch can hold.'],
  garmin_send_in_progress: [409, 'Something is being sent already.'],
  invalid_request: [400, 'This can’t be sent.'],
  not_found: [404, 'This is not there any more.'],
} satisfies Partial<Record<GarminErrorCodeEnum, [status: number, message: string]>>;

/** The reason stands in the data as well, with all that helps the person out of it. */
export function refuseSend(code: keyof typeof ANSWERS, more: Omit<GarminError, 'code'> = {}): Refusal {
  const [status, message] = ANSWERS[code];
  return new Refusal(status, message, code, { code, ...more } satisfies GarminError);
}

/** Those of other parts of the server have codes of their own. */
export function toGarminRefusal(failure: unknown): unknown {
  // Unexpected errors pass through unchanged, so they are not mistaken for a refusal.
  if (!(failure instanceof Refusal)) return failure;
  // This comes before the status checks, or a more exact code with status 404 or 400 would be
  // replaced by the general one.
  if (failure.code && failure.code in ANSWERS) return failure;
  if (failure.statusCode === 404) return refuseSend('not_found');
  return failure.statusCode === 400 ? refuseSend('invalid_request') : failure;
}
