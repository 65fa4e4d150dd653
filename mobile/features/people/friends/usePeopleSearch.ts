import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useDebounce } from '#/hooks/useDebounce';
import { useGetCreatorProfiles } from '#/lib/api/hooks/useGetCreatorProfiles.generated';
import { useLocalization } from '#/lib/localization/useLocalization';

const TYPING_MS = 300;

/** People by name or handle, once the person has stopped typing. */
export function usePeopleSearch(text: string) {
  const { t } = useLocalization();
  const search = useDebounce(text.trim(), TYPING_MS);
  const { data, error, mutate } = useGetCreatorProfiles(
    { search, pageSize: 30 },
    { shouldFetch: search !== '', query: { keepPreviousData: true } },
  );
  const people = search === '' ? [] : (data?.data ?? []);
  const isSearching = text.trim() !== '' && (text.trim() !== search || (!data && !error));
  const first = people[0] ? getCreatorDisplayName(people[0], t('Somebody')) : null;
  useAnnouncedResults(search, isSearching || !data ? undefined : first);
  return {
    people,
    isSearching,
    hasFailed: Boolean(error) && !data,
    retry: () => void mutate(),
  };
}
