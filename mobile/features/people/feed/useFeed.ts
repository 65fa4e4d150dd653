import { getFeedIndex } from '@corvanta/shared/src/api/client/getFeedIndex.generated';
import type { GetFeedIndexQueryParamsFeedTypeEnum as FeedType } from '@corvanta/shared/src/api/valueSets/getFeedIndexQueryParamsFeedTypeEnum.generated';
import {
  buildLocalRecordedActivityFeedOverlay,
  buildLocalWorkoutFeedOverlay,
  joinOverlays,
  mergeOptimisticWorkoutFeedRows,
} from '@corvanta/shared/src/people/feedOverlay';
import { postBelongsToFeed, prependUserPost } from '@corvanta/shared/src/people/userPosts';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { changedActivities } from '#/features/activity/finished-recordings/changedActivities';
import {
  danceSessions,
  studioSessions,
  swimSessions,
} from '#/features/activity/finished-recordings/recordedSessions';
import { withdrawnWorkouts } from '#/features/training/workout-actions/withdrawnWorkouts';
import { useOnReturn } from '#/hooks/useOnReturn';
import { getFeedIndexQueryKey } from '#/lib/api/hooks/useGetFeedIndex.generated';
import { usePages } from '#/lib/api/usePages';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { onFollowSettled } from '../follows/followStates';
import { onFeedItemRemoved, onPostCreated } from './feedNews';
import { toCurrent } from './toCurrent';
import { useOwnWorkouts } from './useOwnWorkouts';

type FeedAnswer = Awaited<ReturnType<typeof getFeedIndex>>;

const OPTIONS = { revalidateOnFocus: true, keepPreviousData: true };

interface FeedOf {
  /** Only what this person did and wrote. */
  authorId?: string | undefined;
  /** Only what the members of this squad did, and wrote to it. */
  squadId?: string | undefined;
}

/** A feed as far as somebody has scrolled, with the device's own records laid over it. */
export function useFeed(feedType: FeedType, { authorId, squadId }: FeedOf = {}) {
  const profile = useAuth().authData?.userInfo?.creatorProfile;
  const hasOwn = !authorId || authorId === profile?.creatorProfileId;
  const {
    pages: { data: pages = [], error, size, isValidating, mutate },
    loadMore,
  } = usePages(
    (page) =>
      getFeedIndexQueryKey({
        feedType,
        page,
        ...(authorId && { creatorProfileId: authorId }),
        ...(squadId && { squadId }),
      }),
    ([, query]) => getFeedIndex(query),
    OPTIONS,
  );
  const refresh = useCallback(() => mutate(), [mutate]);
  const reread = useCallback(() => void mutate(), [mutate]);
  // Friends go on training while the person is elsewhere in the app.
  useOnReturn(refresh);
  // Whoever follows somebody sees at once what they did.
  useEffect(() => onFollowSettled(reread), [reread]);
  useEffect(() => {
    const query = {
      feedType,
      ...(authorId && { creatorProfileId: authorId }),
      ...(squadId && { squadId }),
    };
    const change = (edit: (pages: FeedAnswer[]) => FeedAnswer[]) =>
      void mutate((known) => known && edit(known), { revalidate: true });
    const stops = [
      onPostCreated((post) => {
        if (!postBelongsToFeed(post, query)) return;
        change(([first, ...more]) =>
          first ? [{ ...first, ...prependUserPost(first, post) } as FeedAnswer, ...more] : [],
        );
      }),
      onFeedItemRemoved((id) =>
        change((known) =>
          known.map((page) => ({ ...page, data: page.data.filter(({ feedItemId }) => feedItemId !== id) })),
        ),
      ),
    ];
    return () => stops.forEach((stop) => stop());
  }, [authorId, feedType, mutate, squadId]);
  const workouts = useOwnWorkouts();
  const dance = useExternalStore(danceSessions);
  const studio = useExternalStore(studioSessions);
  const swim = useExternalStore(swimSessions);

  const changed = useExternalStore(changedActivities);
  const withdrawn = useExternalStore(withdrawnWorkouts);

  const rows = useMemo(() => {
    const overlay = joinOverlays(
      ...(!hasOwn
        ? []
        : [
            buildLocalWorkoutFeedOverlay(workouts ?? [], feedType, profile),
            buildLocalRecordedActivityFeedOverlay({ dance, studio, swim }, feedType, profile),
          ]),
    );
    return mergeOptimisticWorkoutFeedRows(
      pages.flatMap((page) => page.data ?? []),
      overlay,
    ).flatMap((row) => toCurrent(row, changed, withdrawn));
  }, [changed, dance, feedType, hasOwn, pages, profile, studio, swim, withdrawn, workouts]);

  const offset = useRef(0);
  return {
    rows,
    isSettled: pages.length > 0 || error !== undefined,
    hasFailed: error !== undefined,
    isLoadingMore: isValidating && pages.length > 0 && pages.length < size,
    refresh,
    reread,
    noteScroll: (y: number) => {
      offset.current = y;
    },
    /** A list that lies below another page believes that its end is in sight: it must have been scrolled. */
    loadMore: () => {
      if (offset.current > 0) loadMore();
    },
  };
}
