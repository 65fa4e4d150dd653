import { buildDemoStoryGroups } from '@corvanta/shared/src/people/stories/demoStories';
import {
  type StoryGroup,
  type StoryItem,
  toStoryGroup,
} from '@corvanta/shared/src/people/stories/storyGroups';
import {
  orderStoryGroups,
  STORY_LIFETIME_MS,
  STORY_WINDOW_HOURS,
  storyEndsAt,
  unexpiredStoryGroups,
} from '@corvanta/shared/src/people/stories/storyRules';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useGetFeedIndex } from '#/lib/api/hooks/useGetFeedIndex.generated';
import { useGetFeedStories } from '#/lib/api/hooks/useGetFeedStories.generated';
import { useOnReturn } from '#/hooks/useOnReturn';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { onFollowSettled } from '../../follows/followStates';
import { emulatedStories } from '../emulatedStories';
import { seenStories } from './seenStories';
import { useStoryArchive } from './useStoryArchive';

const READ = { hours: STORY_WINDOW_HOURS, limit: 30 };
/** Whoever taps a face with a bad connection sees what the device knows. */
const PATIENCE_MS = 2000;

/** The stories above the feed: one's own first, then what is new. */
export function useFeedStories() {
  const profile = useAuth().authData?.userInfo.creatorProfile;
  const { data, error, mutate } = useGetFeedStories(READ, { query: { revalidateOnFocus: true } });
  const archive = useStoryArchive();
  const seenAt = useExternalStore(seenStories);
  const seen = useMemo(() => new Set(Object.keys(seenAt)), [seenAt]);
  const reload = useCallback(() => void mutate(), [mutate]);
  useEffect(() => onFollowSettled(reload), [reload]);
  // Friends take photos, and take some back, while the person is elsewhere in the app.
  useOnReturn(reload);

  const isEmulated = useExternalStore(emulatedStories);
  const feed = useGetFeedIndex({ feedType: 'global' }, { shouldFetch: isEmulated });

  const all = useMemo(() => {
    const own = profile?.creatorProfileId && toOwnGroup(profile.creatorProfileId, profile, archive.items);
    return [...(own ? [own] : []), ...(data?.data ?? [])];
  }, [archive.items, data, profile]);
  const now = useNowUntilNextEnd(all);
  const groups = useMemo(() => {
    const shown = isEmulated
      ? buildDemoStoryGroups(feed.data?.data ?? [], profile?.creatorProfileId ?? '')
      : unexpiredStoryGroups(all, now);
    return orderStoryGroups(shown, seen);
  }, [all, feed.data, isEmulated, now, profile, seen]);
  /** The groups without what friends have hidden or deleted since they were read. */
  const readGroups = async () => {
    if (isEmulated) return groups;
    const late = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE_MS));
    const friends = (await Promise.race([mutate(), late]))?.data;
    if (!friends) return groups;
    const current = new Map(friends.map((group) => [group.creatorProfileId, group]));
    return unexpiredStoryGroups(
      groups.flatMap((group) => (group.isSelf ? group : (current.get(group.creatorProfileId) ?? []))),
      Date.now(),
    );
  };
  const { reload: reloadArchive } = archive;
  return {
    groups,
    readGroups,
    seen,
    // One's own come first, and would push the others aside.
    isLoading: (!data && !error) || archive.isLoading,
    reload: useCallback(() => {
      reload();
      void reloadArchive();
    }, [reload, reloadArchive]),
  };
}

const toOwnGroup = (
  creatorProfileId: string,
  creatorProfile: StoryGroup['creatorProfile'],
  items: readonly StoryItem[],
) =>
  toStoryGroup(
    { creatorProfileId, creatorProfile },
    true,
    items.filter(({ hiddenFromStory }) => !hiddenFromStory),
  );

/** The time, read again whenever one of the stories begins or ends. */
function useNowUntilNextEnd(groups: readonly StoryGroup[]): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const changes = groups
      .flatMap(({ items }) =>
        items.flatMap(({ eventDateTime }) => [Date.parse(eventDateTime), storyEndsAt(eventDateTime)]),
      )
      .filter((at) => at > now);
    // What was done since the time was read begins at once.
    const wait = Math.min(...changes) - Date.now();
    if (!Number.isFinite(wait)) return undefined;
    const timer = setTimeout(() => setNow(Date.now()), Math.min(wait, STORY_LIFETIME_MS));
    return () => clearTimeout(timer);
  }, [groups, now]);
  return now;
}
