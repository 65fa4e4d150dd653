import { mergeActivities } from '@corvanta/shared/src/activity/pastActivities';
import { getCreatorProfileFitnessActivities } from '@corvanta/shared/src/api/client/getCreatorProfileFitnessActivities.generated';
import { useEffect, useMemo, useRef, useState } from 'react';
import useSWRInfinite from 'swr/infinite';
import { getCreatorProfileFitnessActivitiesQueryKey } from '#/lib/api/hooks/useGetCreatorProfileFitnessActivities.generated';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { changedActivities, toLatest } from '#/features/activity/finished-recordings/changedActivities';
import { useRecordedActivities } from '../activity-post/useRecordedActivities';
import { unwantedActivities } from '#/features/activity/finished-recordings/unwantedActivities';
import { activitiesPage, useLatestActivities } from './useLatestActivities';

type ActivitiesPage = Awaited<ReturnType<typeof getCreatorProfileFitnessActivities>>;

const OPTIONS = { revalidateFirstPage: false, revalidateOnFocus: false, keepPreviousData: true };

/**
 * The person's activities, the latest first: what this device has recorded at once, the rest as far as somebody has
 * scrolled.
 */
export function usePastActivities() {
  const recorded = useRecordedActivities();
  const changed = useExternalStore(changedActivities);
  const unwanted = useExternalStore(unwantedActivities);
  const { data: first, error, mutate } = useLatestActivities(useAuth().isAuthenticated);
  const [wantsMore, setWantsMore] = useState(false);
  // A new activity moves all others on by one, so the further pages belong to a number of activities.
  const count = first?.pagination?.totalCount;
  const {
    data: further = [],
    size,
    setSize,
  } = useSWRInfinite(
    (index, before: ActivitiesPage | null) =>
      wantsMore && (before ?? first)?.pagination?.hasNext
        ? ([...getCreatorProfileFitnessActivitiesQueryKey('me', activitiesPage(index + 2)), count] as const)
        : null,
    ([, query]) => getCreatorProfileFitnessActivities('me', query),
    OPTIONS,
  );

  const uploadedCount = recorded.filter(({ recording }) => recording.fitnessActivityId).length;
  const askedAt = useRef(uploadedCount);
  useEffect(() => {
    // The list has only just asked when it opens. Asking again would throw that answer away.
    if (askedAt.current !== uploadedCount) void mutate();
    askedAt.current = uploadedCount;
  }, [mutate, uploadedCount]);

  const hasMore = (further.at(-1) ?? first)?.pagination?.hasNext === true;
  const activities = useMemo(() => {
    const deleted = new Set(unwanted.map(({ externalId }) => externalId));
    const pages = [first, ...further].flatMap((page) => page?.data ?? []);
    return mergeActivities(
      recorded,
      pages
        .filter(({ externalId }) => !deleted.has(externalId))
        .map((activity) => toLatest(activity, changed)),
      hasMore,
    );
  }, [changed, first, further, hasMore, recorded, unwanted]);

  const isWhole = !wantsMore || further.length === size;
  return {
    activities,
    hasMore,
    isSettled: first !== undefined || error !== undefined,
    hasFailed: first === undefined && error !== undefined,
    retry: () => void mutate(),
    loadMore: () => {
      if (!wantsMore) setWantsMore(true);
      else if (isWhole) void setSize(size + 1);
    },
  };
}
