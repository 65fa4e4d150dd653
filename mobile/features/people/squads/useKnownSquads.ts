import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createKeptAnswer } from '#/lib/api/createKeptAnswer';
import { useGetCreatorSquads } from '#/lib/api/hooks/useGetCreatorSquads.generated';
import { useAuth } from '#/lib/session/useAuth';

type Answer = NonNullable<ReturnType<typeof useGetCreatorSquads>['data']>;

const keptSquads = createKeptAnswer(
  'cv-squads',
  (stored): stored is Answer => isRecord(stored) && Array.isArray(stored.data) && stored.data.every(isRecord),
);

/** The person's squads and gyms as the server has them, and until it has answered as they were last time. */
export function useKnownSquads() {
  const { data, error, mutate } = useGetCreatorSquads({ shouldFetch: Boolean(useAuth().authData) });
  return { data: keptSquads.use(data), error, mutate };
}
