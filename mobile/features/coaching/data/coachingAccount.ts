import type { QueryKey } from '#/lib/api/apiQuery';
import { useAuth } from '#/lib/session/useAuth';

/** Whose clients, notes and payments these are. Null while nobody is signed in. */
export function useCoachingAccountId(): string | null {
  const userId = useAuth().authData?.userInfo.userId;
  return userId ? String(userId) : null;
}

/** Questionnaires are filed apart from the rest, under the account as well. */
export const COACHING_FORMS = 'cv-coaching-forms';

export const isCoachingForm = (key: unknown, accountId: string): boolean =>
  Array.isArray(key) && key[0] === COACHING_FORMS && key[1] === accountId;

export type CoachingKey = readonly ['coaching-account', string, QueryKey | readonly unknown[]];

/** Files an answer under its account, so that the next person on this phone never sees it. */
export const coachingQueryKey = <Key extends CoachingKey[2]>(accountId: string, key: Key) =>
  ['coaching-account', accountId, key] as const;

/** Reads that act for a coach name the account. The server refuses any other. */
export const coachingHeaders = (accountId: string | null) => ({
  headers: { 'X-Coaching-Account-Id': accountId ?? '' },
});
