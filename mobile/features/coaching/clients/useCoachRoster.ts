import { useEffect, useMemo } from 'react';
import { forgetDrafts } from '#/components/draft/drafts';
import { useGetCoachingClients } from '../data/coachingReads';
import { useCoachingLiveQuery, useCoachingSession } from '../data/useCoachingSession';

const ABOUT_CLIENT = /^client:([^:]+)/;

/** The people whom somebody coaches, and those who were asked. What was loaded stays while a refresh fails. */
export function useCoachRoster() {
  const session = useCoachingSession();
  const { isCoach } = session;
  const query = useCoachingLiveQuery();
  const { data, error, isLoading, mutate } = useGetCoachingClients({ shouldFetch: isCoach, query });
  const clients = data?.data;
  const lists = useMemo(
    () => ({
      active: clients?.filter(({ status }) => status === 'ACTIVE') ?? [],
      invited: clients?.filter(({ status }) => status === 'PENDING') ?? [],
    }),
    [clients],
  );
  // Whoever isn't coached any more is no longer written about. A list that couldn't be loaded removes nothing.
  useEffect(() => {
    if (!clients || error) return;
    const ids = clients.map(({ client }) => client.creatorProfileId);
    forgetDrafts((name) => {
      const [, clientId] = ABOUT_CLIENT.exec(name) ?? [];
      return clientId !== undefined && !ids.includes(clientId);
    });
  }, [clients, error]);
  return {
    session,
    ...lists,
    isLoading: session.isLoading || (isCoach && isLoading && !data),
    error: isCoach && !data ? error : undefined,
    refreshFailed: isCoach && data !== undefined && error !== undefined,
    refresh: () => mutate(),
  };
}
