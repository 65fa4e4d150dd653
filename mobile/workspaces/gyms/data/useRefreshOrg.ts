import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { useCallback, useEffect } from 'react';
import { useSWRConfig } from 'swr';
import { useLatest } from '#/hooks/useLatest';

/** Lists of several pages have no key of their own, and listen. */
const pagedLists = createListeners<[orgId: string], Promise<unknown> | undefined>();

const isOfOrg = (key: unknown, orgId: string) => {
  const target: unknown = Array.isArray(key) ? key[0] : undefined;
  return isRecord(target) && isRecord(target.params) && target.params.orgId === orgId;
};

/**
 * Reads anew what the open screens show of a gym. It never rejects: a reading that fails says nothing about the change
 * before it, which must not be reported as failed and made again.
 */
export function useRefreshOrg(orgId: string) {
  const { mutate } = useSWRConfig();
  return useCallback(async () => {
    await Promise.allSettled([mutate((key) => isOfOrg(key, orgId)), ...pagedLists.tell(orgId)]);
  }, [mutate, orgId]);
}

export function useOnOrgRefresh(orgId: string, refresh: () => Promise<unknown>) {
  const latest = useLatest(refresh);
  useEffect(
    () => pagedLists.add((changed) => (changed === orgId ? latest.current() : undefined)),
    [latest, orgId],
  );
}
