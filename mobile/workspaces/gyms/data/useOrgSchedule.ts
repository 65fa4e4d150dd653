import type { OrgSchedule } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { useGetOrgSchedule } from '#/lib/api/hooks/useGetOrgSchedule.generated';
import { useLiveQuery } from './useLiveQuery';

/** A week of a gym's classes: this one, or those after it. */
export function useOrgSchedule(orgId: string, weekOffset = 0) {
  const { data, error, mutate } = useGetOrgSchedule(orgId, { weekOffset }, { query: useLiveQuery() });
  const schedule: OrgSchedule | undefined = data?.data;
  return { schedule, hasFailed: !data && error !== undefined, refresh: () => mutate() };
}
