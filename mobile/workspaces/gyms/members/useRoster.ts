import { getOrgMembers } from '@corvanta/shared/src/api/client/getOrgMembers.generated';
import type { RosterFilter, RosterMember } from '@corvanta/shared/src/gyms/members/MemberFile';
import { useCallback, useMemo } from 'react';
import { getOrgMembersQueryKey } from '#/lib/api/hooks/useGetOrgMembers.generated';
import { usePages } from '#/lib/api/usePages';
import { useLiveQuery } from '../data/useLiveQuery';
import { useOnOrgRefresh } from '../data/useRefreshOrg';

export interface RosterWish {
  filter: RosterFilter;
  search: string | null;
  coachStaffId: string | null;
}

const PAGE_SIZE = 50;

/** A gym's people, as far as somebody has scrolled. */
export function useRoster(orgId: string, { filter, search, coachStaffId }: RosterWish) {
  const {
    pages: { data, error, mutate },
    loadMore,
  } = usePages(
    (page) =>
      getOrgMembersQueryKey(orgId, {
        page,
        pageSize: PAGE_SIZE,
        filter,
        ...(search && { search }),
        ...(coachStaffId && { coachStaffId }),
      }),
    ([, query]) => getOrgMembers(orgId, query),
    { ...useLiveQuery(), keepPreviousData: true },
  );
  useOnOrgRefresh(orgId, () => mutate());
  const members = useMemo(() => data?.flatMap((page) => page.data), [data]);

  /** Shows at once what the desk has done, and leaves the other rows alone. */
  const change = useCallback(
    (memberId: string, changes: Partial<RosterMember>) =>
      mutate(
        (pages) =>
          pages?.map((page) =>
            page.data.some((member) => member.memberId === memberId)
              ? {
                  ...page,
                  data: page.data.map((member) =>
                    member.memberId === memberId ? { ...member, ...changes } : member,
                  ),
                }
              : page,
          ),
        { revalidate: false },
      ),
    [mutate],
  );
  return {
    /** Undefined until they are there. */
    members,
    total: data?.[0]?.pagination?.totalCount ?? members?.length ?? 0,
    hasFailed: error !== undefined && !data,
    change,
    refresh: () => mutate(),
    loadMore,
  };
}
