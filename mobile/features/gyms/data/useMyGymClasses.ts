import { useGetMyGymClasses } from '#/lib/api/hooks/useGetMyGymClasses.generated';
import { useAuth } from '#/lib/session/useAuth';

/** The classes of the next two weeks in one gym, and what it sells for them. */
export function useMyGymClasses(orgId: string, enabled: boolean) {
  const isSignedIn = Boolean(useAuth().authData);
  const { data, error } = useGetMyGymClasses(orgId, undefined, { shouldFetch: isSignedIn && enabled });
  return { schedule: data?.data, loading: enabled && !data && !error, error: Boolean(error) };
}
