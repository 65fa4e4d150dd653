import { getMyStoryArchive } from '@corvanta/shared/src/api/client/getMyStoryArchive.generated';
import { postStoryMedia } from '@corvanta/shared/src/media/storyMedia';
import { joinOwnStories } from '@corvanta/shared/src/people/stories/ownStories';
import type { StoryItem } from '@corvanta/shared/src/people/stories/storyGroups';
import { useCallback, useMemo } from 'react';
import { changedActivities, toLatest } from '#/features/activity/finished-recordings/changedActivities';
import { getMyStoryArchiveQueryKey } from '#/lib/api/hooks/useGetMyStoryArchive.generated';
import { usePages } from '#/lib/api/usePages';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useOwnWorkouts } from '../../feed/useOwnWorkouts';
import { removedMedia } from './removedMedia';
import { useUnsentActivities } from './useUnsentActivities';

const PAGE_SIZE = 30;

/** All photos and videos of the person's own training, the latest first, as far as somebody has scrolled. */
export function useStoryArchive() {
  const {
    pages: { data: pages = [], error, mutate },
    loadMore,
  } = usePages(
    (page) => getMyStoryArchiveQueryKey({ page, pageSize: PAGE_SIZE }),
    ([, query]) => getMyStoryArchive(query),
  );
  const workouts = useOwnWorkouts();
  const reload = useCallback(() => mutate(), [mutate]);
  const unsentActivities = useUnsentActivities(reload);
  const changed = useExternalStore(changedActivities);
  const removed = useExternalStore(removedMedia);
  const items = useMemo(() => {
    const archived = pages
      .flatMap((page) => page.data)
      .flatMap((item): StoryItem | [] => {
        if (!item.fitnessActivity) return item;
        const fitnessActivity = toLatest(item.fitnessActivity, changed);
        const media = postStoryMedia(fitnessActivity.mediaAssets);
        return media.length > 0 ? { ...item, fitnessActivity, media } : [];
      });
    const own = joinOwnStories(
      archived,
      (workouts ?? []).map(({ workout }) => workout),
      unsentActivities,
    );
    return own.flatMap((item) => {
      const media = item.media.filter(({ mediaAssetId }) => !removed.has(mediaAssetId ?? ''));
      return media.length > 0 ? { ...item, media } : [];
    });
  }, [changed, pages, removed, unsentActivities, workouts]);
  return {
    items,
    isLoading: pages.length === 0 && !error,
    hasFailed: pages.length === 0 && error !== undefined,
    reload,
    loadMore,
  };
}
