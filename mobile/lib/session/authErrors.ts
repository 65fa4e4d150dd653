import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { REQUEST_CANCELED } from '@corvanta/shared/src/api/client';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getFailureMessage, getFailureStatus } from '#/lib/client/apiErrors';

export type AuthErrorKind =
  | 'cancelled'
  | 'timeout'
  | 'network'
  | 'server'
  | 'invalid-credentials'
  | 'unknown';

const NETWORK_TEXTS =
  /network request failed|failed to fetch|check your connection|could not connect|connection (lost|failure|refused)|offline|dns/i;
const BADLY_BUILT_REQUEST =
  /one or more validation errors occurred|json deserialization|missing required propert/i;
const TECHNICAL_TEXT = /exception|stack|null reference|\bat \w+\./i;
const LONGEST_SHOWN = 160;
const DEEPEST_TEXT = 5;
const SMS_IS_DOWN = "SMS isn't working right now. Please use email instead.";

/** Which kind of failure a sign-in had. The first rule that matches decides. */
export function classifyAuthError(failure: unknown): { kind: AuthErrorKind; status: number | undefined } {
  const status = getFailureStatus(failure);
  return { kind: kindOf(failure, status), status };
}

function kindOf(failure: unknown, status: number | undefined): AuthErrorKind {
  const { code, isNetworkError, name } = toRecord(failure);
  const message = getFailureMessage(failure);
  if (code === REQUEST_CANCELED) return 'cancelled';
  if (/timed out|timeout/i.test(message)) return 'timeout';
  if (isNetworkError === true || name === 'NetworkError' || NETWORK_TEXTS.test(message)) return 'network';
  if (status === undefined) return 'unknown';
  if (status === 400 && BADLY_BUILT_REQUEST.test([message, ...textsWithin(failure)].join(' ')))
    return 'server';
  if (status >= 500) return 'server';
  return [400, 401, 403].includes(status) ? 'invalid-credentials' : 'unknown';
}

/** The text to show for a failed sign-in. The fallback replaces texts that only a developer would understand. */
export function friendlyAuthMessage(failure: unknown, fallback: Phrase): Phrase {
  const { kind, status = 0 } = classifyAuthError(failure);
  const message = getFailureMessage(failure).trim();
  switch (kind) {
    case 'network':
      return phrase("We couldn't reach Corvanta. Check your connection and try again.");
    case 'timeout':
      return phrase('That took too long to respond. Please try again.');
    case 'server':
      if (status === 503 && message === SMS_IS_DOWN) return phraseFromData(message);
      return phrase('Something went wrong on our end. Please try again in a moment.');
    case 'invalid-credentials':
    case 'cancelled':
    case 'unknown': {
      const isUsable = message !== '' && message.length <= LONGEST_SHOWN && !TECHNICAL_TEXT.test(message);
      return status >= 400 && status < 500 && isUsable ? phraseFromData(message) : fallback;
    }
  }
}

/** Collects all texts in a failure, a few levels deep, because servers put validation errors in many places. */
function textsWithin(value: unknown, depth = 0, seen = new Set<unknown>()): string[] {
  if (typeof value === 'string') return [value];
  if (typeof value !== 'object' || value === null || depth > DEEPEST_TEXT || seen.has(value)) return [];
  seen.add(value);
  const own = value instanceof Error ? [value.message] : [];
  return [...own, ...Object.values(value).flatMap((item) => textsWithin(item, depth + 1, seen))];
}
