import type { QueryKey } from '#/lib/api/apiQuery';
import { useAuth } from '#/lib/session/useAuth';

/** Whose clients, notes and payments these are. Null while nobody is signed in. */
export function useCoachingAccountId(): string | null {
  const userId = useAuth().authData?.userInfo.userId;
  return userId ? String(userId) : null;
}

export type CoachingKey = readonly ['coaching-account', string, QueryKey | readonly unknown[]];

/** Files an answer under its account, so that the next person on this phone never sees it. */
export const coachingQueryKey = (accountId: string, key: CoachingKey[2]): CoachingKey => [
  'coaching-account',
  accountId,
  key,
];

/** Reads that act for a coach name the account. The server refuses any other. */
export const coachingHeaders = (accountId: string | null) => ({
  headers: { 'X-Coaching-Account-Id': accountId ?? '' },
});
