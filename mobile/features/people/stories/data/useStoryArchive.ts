import { getMyStoryArchive } from '@corvanta/shared/src/api/client/getMyStoryArchive.generated';
import { postStoryMedia } from '@corvanta/shared/src/media/storyMedia';
import { joinOwnStories } from '@corvanta/shared/src/stories/ownStories';
import type { StoryItem } from '@corvanta/shared/src/stories/storyGroups';
import { useCallback, useMemo } from 'react';
import useSWRInfinite from 'swr/infinite';
import { optional } from '#/db/optional';
import { changedActivities, toLatest } from '#/features/activity/activity-post/changedActivities';
import { useLive } from '#/hooks/useLive';
import { getMyStoryArchiveQueryKey } from '#/lib/api/hooks/useGetMyStoryArchive.generated';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useUnsentActivities } from './useUnsentActivities';

type Page = Awaited<ReturnType<typeof getMyStoryArchive>>;

const PAGE_SIZE = 30;
/** What the device has beyond these is long on the server. */
const OWN_WORKOUTS = 20;

const observeOwnWorkouts = () =>
  optional.observeLocalWorkoutsDetailed({
    includeTemplates: false,
    onlyCompleted: true,
    sortBy: 'workoutLogEndedAt',
    limit: OWN_WORKOUTS,
  });

/** All photos and videos of the person's own training, the latest first, as far as somebody has scrolled. */
export function useStoryArchive() {
  const {
    data: pages = [],
    error,
    size,
    setSize,
    isValidating,
    mutate,
  } = useSWRInfinite(
    (index, before: Page | null) =>
      before && !before.pagination?.hasNext
        ? null
        : getMyStoryArchiveQueryKey({ page: index + 1, pageSize: PAGE_SIZE }),
    ([, query]) => getMyStoryArchive(query),
  );
  const { value: workouts } = useLive(useMemo(() => observeOwnWorkouts(), []));
  const reload = useCallback(() => mutate(), [mutate]);
  const unsentActivities = useUnsentActivities(reload);
  const changed = useExternalStore(changedActivities);
  const items = useMemo(() => {
    const archived = pages
      .flatMap((page) => page.data)
      .flatMap((item): StoryItem | [] => {
        if (!item.fitnessActivity) return item;
        const fitnessActivity = toLatest(item.fitnessActivity, changed);
        const media = postStoryMedia(fitnessActivity.mediaAssets);
        return media.length > 0 ? { ...item, fitnessActivity, media } : [];
      });
    return joinOwnStories(
      archived,
      (workouts ?? []).map(({ workout }) => workout),
      unsentActivities,
    );
  }, [changed, pages, unsentActivities, workouts]);
  return {
    items,
    isLoading: pages.length === 0 && !error,
    hasFailed: pages.length === 0 && error !== undefined,
    reload,
    loadMore: () => {
      if (!isValidating && pages.at(-1)?.pagination?.hasNext && pages.length === size) void setSize(size + 1);
    },
  };
}
