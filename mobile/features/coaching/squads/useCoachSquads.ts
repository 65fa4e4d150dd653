import { useGetCoachSquads } from '../data/coachingReads';
import { useCoachingLiveQuery, useCoachingSession } from '../data/useCoachingSession';

/** The groups that somebody leads. */
export function useCoachSquads() {
  const session = useCoachingSession();
  const query = useGetCoachSquads({ shouldFetch: session.isCoach, query: useCoachingLiveQuery() });
  return { session, query, squads: query.data?.data };
}
