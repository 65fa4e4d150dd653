import { type CoachingAccess, deriveCoachingAccess } from '@corvanta/shared/src/coaching/coachingAccess';
import { useIsFocused } from '@react-navigation/native';
import { useMemo } from 'react';
import { useGetCoachingSession } from './coachingReads';

/** For what the two sides do to each other's screens. A hidden page and a sleeping app ask nothing. */
export const COACHING_LIVE_QUERY = {
  refreshInterval: 30_000,
  dedupingInterval: 25_000,
  revalidateOnFocus: true,
} as const;

/** The same on a page that others may cover. */
export function useCoachingLiveQuery() {
  const isFocused = useIsFocused();
  return { ...COACHING_LIVE_QUERY, refreshInterval: isFocused ? COACHING_LIVE_QUERY.refreshInterval : 0 };
}

export interface CoachingSessionState extends CoachingAccess {
  /** The end of the coach's own link. */
  slug: string | null;
  isLoading: boolean;
  /** Only while nothing is known: what was read stays true when it can't be read again. */
  error: unknown;
  refresh: () => Promise<unknown>;
}

/** Whether the signed-in person coaches, is coached, or was asked. */
export function useCoachingSession(isLive = false): CoachingSessionState {
  const { refreshInterval } = COACHING_LIVE_QUERY;
  const { data, error, isLoading, mutate } = useGetCoachingSession({
    query: { ...COACHING_LIVE_QUERY, refreshInterval: isLive ? refreshInterval : 0 },
  });
  const session = data?.data;
  const access = useMemo(() => deriveCoachingAccess(session), [session]);
  return {
    ...access,
    slug: session?.slug ?? null,
    isLoading: isLoading && !data,
    error: data ? null : (error ?? null),
    refresh: () => mutate(),
  };
}
