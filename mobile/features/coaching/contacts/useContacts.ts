import { getCoachingContacts } from '@corvanta/shared/src/api/client/getCoachingContacts.generated';
import { useMemo } from 'react';
import { getCoachingContactsQueryKey } from '#/lib/api/hooks/useGetCoachingContacts.generated';
import { usePages } from '#/lib/api/usePages';
import { coachingQueryKey, useCoachingAccountId } from '../data/coachingAccount';
import { useOnCoachingRefresh } from '../data/useRefreshCoaching';

const PAGE_SIZE = 50;

/** The contacts in which the searched text occurs, as far as somebody has scrolled. */
export function useContacts(search: string) {
  const accountId = useCoachingAccountId();
  const {
    pages: { data, error, mutate },
    loadMore,
  } = usePages(
    (page) =>
      accountId
        ? coachingQueryKey(
            accountId,
            getCoachingContactsQueryKey({ page, pageSize: PAGE_SIZE, ...(search && { search }) }),
          )
        : null,
    ([, , [, query]]) => getCoachingContacts(query),
    { keepPreviousData: true },
  );
  useOnCoachingRefresh(() => mutate());
  const contacts = useMemo(() => {
    const all = data?.flatMap((page) => page.data);
    // A contact that was added meanwhile moves the others on, and one of them onto the next page.
    return all && [...new Map(all.map((contact) => [contact.id, contact])).values()];
  }, [data]);
  return {
    /** Undefined until they are there. */
    contacts,
    hasFailed: error !== undefined && !data,
    refresh: () => mutate(),
    loadMore,
  };
}
