import type { MemberGym, MemberInvitation } from '@corvanta/shared/src/gyms/MemberGym';
import { useEffect } from 'react';
import { useGetMyGyms } from '#/lib/api/hooks/useGetMyGyms.generated';
import { useAuth } from '#/lib/session/useAuth';
import { applyGymTags } from '../keytags/keytagStore';

const NO_GYMS: readonly MemberGym[] = [];
const NO_INVITATIONS: readonly MemberInvitation[] = [];

/** The gyms to which the person belongs, and those that have invited them. */
export function useMyGyms() {
  const isSignedIn = Boolean(useAuth().authData);
  const { data, error } = useGetMyGyms({ shouldFetch: isSignedIn });
  const gyms = data?.data.gyms;
  useEffect(() => {
    if (gyms) applyGymTags(gyms);
  }, [gyms]);
  return {
    gyms: gyms ?? NO_GYMS,
    invitations: data?.data.invitations ?? NO_INVITATIONS,
    loading: isSignedIn && !data && !error,
    error: isSignedIn && Boolean(error),
  };
}

export const useMyGym = (orgId: string) => useMyGyms().gyms.find(({ org }) => org.orgId === orgId);
