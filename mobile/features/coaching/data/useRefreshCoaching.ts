import { useCallback } from 'react';
import { useSWRConfig } from 'swr';
import { getCoachingClientQueryKey } from '#/lib/api/hooks/useGetCoachingClient.generated';
import { coachingQueryKey, isCoachingForm, useCoachingAccountId } from './coachingAccount';
import { isOfAccount } from './useCoachingQuery';

/** Reads anew what a change on the server has touched. Both resolve when everything is there. */
export function useRefreshCoaching() {
  const accountId = useCoachingAccountId();
  const { mutate } = useSWRConfig();
  const refreshAllCoachingReads = useCallback(async () => {
    if (accountId) await mutate((key) => isOfAccount(key, accountId));
  }, [accountId, mutate]);
  /** For whatever changes who is coached by whom. */
  const refreshWithForms = useCallback(async () => {
    if (accountId) await mutate((key) => isOfAccount(key, accountId) || isCoachingForm(key, accountId));
  }, [accountId, mutate]);
  const refreshClient = useCallback(
    async (clientId: string) => {
      if (accountId) await mutate(coachingQueryKey(accountId, getCoachingClientQueryKey(clientId)));
    },
    [accountId, mutate],
  );
  return { refreshAllCoachingReads, refreshWithForms, refreshClient };
}
