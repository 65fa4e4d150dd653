import { readyMadeMealPlanItem } from '@corvanta/shared/src/coaching/coachingAssignments';
import type { CoachingLibraryItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import { plain } from '@corvanta/shared/src/text/plain';
import { useMemo } from 'react';
import { useDebounce } from '#/hooks/useDebounce';
import { useBrowsePublicMealPlans } from '#/lib/api/hooks/useBrowsePublicMealPlans.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useGetCoachingLibrary } from '../data/coachingReads';
import type { LibraryKind } from './libraryCopy';

const PAGE_SIZE = 200;
const TYPING_MS = 250;

/** What a coach has made, and the meal plans that come with the app. */
export function useLibrary(kind: LibraryKind, search: string, sortBy = 'updatedAt') {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const wanted = useDebounce(search.trim(), TYPING_MS);
  const { data, error, isLoading, mutate } = useGetCoachingLibrary({
    params: {
      pageSize: PAGE_SIZE,
      sortBy,
      ...(kind !== 'all' && { kind }),
      ...(wanted && { search: wanted }),
    },
  });
  const offersReadyMade = kind === 'MEAL_PLAN';
  const { data: offered } = useBrowsePublicMealPlans({ pageSize: 50 }, { shouldFetch: offersReadyMade });
  const readyMade = useMemo(
    () =>
      offersReadyMade
        ? (offered?.data ?? [])
            .filter(({ name }) => plain(name).includes(plain(wanted)))
            .map(({ mealPlanId, name, days, notes, targets }) =>
              readyMadeMealPlanItem(
                {
                  mealPlanId,
                  name,
                  dayCount: days.length,
                  averageKcal: targets?.kcal ?? null,
                  summary: notes,
                },
                t,
                measurementSystem,
              ),
            )
        : [],
    [measurementSystem, offered, offersReadyMade, t, wanted],
  );
  const items: readonly CoachingLibraryItem[] = data?.data ?? [];
  return {
    items,
    readyMade,
    isLoading: isLoading && !data,
    error: data ? undefined : error,
    refresh: () => mutate(),
  };
}
