import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useMemo } from 'react';
import { useGetMyOrgs } from '#/lib/api/hooks/useGetMyOrgs.generated';
import { useAuth } from '#/lib/session/useAuth';
import { buildLiveWorld } from './buildLiveWorld';

/** The gyms that the signed-in person runs or works for. */
export function useLiveGyms(enabled: boolean) {
  const user = useAuth().authData?.userInfo;
  const { data, error, isLoading, mutate } = useGetMyOrgs({ shouldFetch: enabled && Boolean(user) });
  const answer = data?.data;
  const name = getCreatorDisplayName(user?.creatorProfile, user?.userName ?? '');
  const photo = user?.creatorProfile?.profilePhoto?.fileUrl;
  const world = useMemo(
    () => (answer ? buildLiveWorld(answer, name, photo) : undefined),
    [answer, name, photo],
  );
  return {
    world,
    loading: !world && isLoading,
    failed: !world && error !== undefined,
    retry: () => mutate(),
  };
}
