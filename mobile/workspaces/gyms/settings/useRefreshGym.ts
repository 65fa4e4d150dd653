import { useSWRConfig } from 'swr';
import { getMyGymsQueryKey } from '#/lib/api/hooks/useGetMyGyms.generated';
import { getMyOrgsQueryKey } from '#/lib/api/hooks/useGetMyOrgs.generated';
import { getOrgQueryKey } from '#/lib/api/hooks/useGetOrg.generated';

/** Reads a gym anew wherever it is shown: to its staff, and to its members on this phone. */
export function useRefreshGym(orgId: string) {
  const { mutate } = useSWRConfig();
  return () =>
    Promise.all([getMyOrgsQueryKey(), getMyGymsQueryKey(), getOrgQueryKey(orgId)].map((key) => mutate(key)));
}
