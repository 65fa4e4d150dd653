import type { ApiFailure } from '@corvanta/shared/src/api/client';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import useSWR, { type SWRConfiguration, useSWRConfig } from 'swr';
import { getCoachingClientsQueryKey } from '#/lib/api/hooks/useGetCoachingClients.generated';
import { type CoachingKey, coachingQueryKey, useCoachingAccountId } from './coachingAccount';

export interface CoachingQueryOptions<Answer = unknown> {
  /** False suspends the read. */
  shouldFetch?: boolean;
  query?: SWRConfiguration<Answer, ApiFailure>;
}

/** A read of coaching data, filed under the account that is signed in. */
export function useCoachingQuery<Answer>(
  key: CoachingKey[2],
  fetcher: () => Promise<Answer>,
  { shouldFetch = true, query = {} }: CoachingQueryOptions<Answer> = {},
) {
  const accountId = useCoachingAccountId();
  const { mutate } = useSWRConfig();
  const isEnabled = accountId !== null && shouldFetch;
  const answer = useSWR<Answer, ApiFailure>(isEnabled ? coachingQueryKey(accountId, key) : null, {
    ...query,
    fetcher: () => fetcher(),
    // Another client's data must not stand there while this one's loads.
    keepPreviousData: false,
    onError: (error, name, configuration) => {
      const clientId = clientOf(key);
      if (accountId && clientId && refusalCode(error) === 'not_your_client') {
        // Who has left is gone from this phone, too.
        void mutate((one) => isAbout(one, accountId, clientId), undefined, { revalidate: false });
        void mutate(coachingQueryKey(accountId, getCoachingClientsQueryKey()));
      }
      query.onError?.(error, name, configuration);
    },
  });
  return {
    data: isEnabled ? answer.data : undefined,
    error: isEnabled ? answer.error : undefined,
    isLoading: isEnabled && answer.isLoading,
    isValidating: answer.isValidating,
    mutate: answer.mutate,
  };
}

function clientOf(key: unknown): unknown {
  const target: unknown = Array.isArray(key) ? key[0] : undefined;
  return isRecord(target) && isRecord(target.params) ? target.params.clientId : undefined;
}

export const isOfAccount = (key: unknown, accountId: string): key is CoachingKey =>
  Array.isArray(key) && key[0] === 'coaching-account' && key[1] === accountId;

const isAbout = (key: unknown, accountId: string, clientId: unknown) =>
  isOfAccount(key, accountId) && clientOf(key[2]) === clientId;
