import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { useCallback, useEffect } from 'react';
import { useSWRConfig } from 'swr';
import { useLatest } from '#/hooks/useLatest';
import { getCoachingClientQueryKey } from '#/lib/api/hooks/useGetCoachingClient.generated';
import { coachingQueryKey, isCoachingForm, useCoachingAccountId } from './coachingAccount';
import { isOfAccount } from './useCoachingQuery';

/** Lists of several pages have no key of their own, and listen. */
const pagedLists = createListeners<[], Promise<unknown>>();

/** Reads anew what a change on the server has touched. Both resolve when everything is there. */
export function useRefreshCoaching() {
  const accountId = useCoachingAccountId();
  const { mutate } = useSWRConfig();
  const refreshAllCoachingReads = useCallback(async () => {
    if (accountId) await Promise.all([mutate((key) => isOfAccount(key, accountId)), ...pagedLists.tell()]);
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

export function useOnCoachingRefresh(refresh: () => Promise<unknown>) {
  const latest = useLatest(refresh);
  useEffect(() => pagedLists.add(() => latest.current()), [latest]);
}
