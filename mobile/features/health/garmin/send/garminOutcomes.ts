import type { GarminError } from '@corvanta/shared/src/health/GarminSend';
import { GARMIN_CONNECT_NAME } from '@corvanta/shared/src/health/garminNames';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { GarminJobOutcome } from './GarminJob';
import { garminWaitPhrase } from './garminLabels';

/** The watch had all of it already. */
export const isAllUnchanged = ({ results, partial }: GarminJobOutcome) =>
  partial === null && results.length > 0 && results.every(({ unchanged }) => unchanged === true);

export function describeGarminOutcome(outcome: GarminJobOutcome): Phrase {
  const { results, partial } = outcome;
  const name = GARMIN_CONNECT_NAME;
  if (partial) {
    return phrase('{sent} of {all} were sent. {reason}', {
      sent: results.length,
      all: results.length + partial.notSent,
      reason: describeGarminError(partial.error),
    });
  }
  if (results.length === 0) return phrase('Nothing was sent to {name}.', { name });
  if (isAllUnchanged(outcome)) return phrase('{name} has it already, and nothing has changed.', { name });
  return phrase('It is in {name} now. Your watch gets it when it syncs next.', { name });
}

export function describeGarminError(error: GarminError): Phrase {
  const name = GARMIN_CONNECT_NAME;
  switch (error.code) {
    case 'garmin_not_connected':
      return phrase('{name} is no longer connected.', { name });
    case 'garmin_permission_missing':
      return phrase('{name} doesn’t let Corvanta add this yet.', { name });
    case 'garmin_transfer_consent_required':
      return phrase('It needs your consent first.');
    case 'garmin_rate_limited':
      return phrase('{name} takes no more for now. Try again {when}.', {
        name,
        when: garminWaitPhrase(error.retryAfterSeconds),
      });
    case 'garmin_validation_error':
      return phrase('There is nothing in it that a watch could lead you through.');
    case 'garmin_too_many_steps':
      return phrase('It has more steps than a watch can hold.');
    case 'garmin_upstream_error':
      return phrase('{name} didn’t answer. Try again {when}.', {
        name,
        when: garminWaitPhrase(error.retryAfterSeconds),
      });
    case 'garmin_send_in_progress':
      return phrase('Something else is on its way to your watch. Try again {when}.', {
        when: garminWaitPhrase(60),
      });
    case 'not_found':
      return phrase('It isn’t on the server. If it is new, try again in a moment.');
    case 'internal_error':
    case 'invalid_request':
      return phrase('It could not be sent. Please try again.');
  }
}
