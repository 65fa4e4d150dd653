import type { StoryGroup } from './storyGroups.ts';

/** For how long after the training friends see its photos. */
export const STORY_WINDOW_HOURS = 24;
export const STORY_LIFETIME_MS = STORY_WINDOW_HOURS * 3_600_000;

type Seen = ReadonlySet<string>;

export const isStoryGroupSeen = ({ items }: StoryGroup, seen: Seen): boolean =>
  items.every(({ feedItemId }) => seen.has(feedItemId));

/** Where somebody goes on. Whoever has seen everything begins anew. */
export const firstUnseenIndex = ({ items }: StoryGroup, seen: Seen): number =>
  Math.max(
    0,
    items.findIndex(({ feedItemId }) => !seen.has(feedItemId)),
  );

/** One's own, then those with something new, then the others. */
export function orderStoryGroups(groups: readonly StoryGroup[], seen: Seen): StoryGroup[] {
  const rank = (group: StoryGroup) => (group.isSelf ? 0 : isStoryGroupSeen(group, seen) ? 2 : 1);
  return groups.filter(({ items }) => items.length > 0).toSorted((a, b) => rank(a) - rank(b));
}

/** When a story leaves the row. */
export const storyEndsAt = (eventDateTime: string): number => Date.parse(eventDateTime) + STORY_LIFETIME_MS;

/** The groups with what is still a story. */
export function unexpiredStoryGroups(groups: readonly StoryGroup[], now: number): StoryGroup[] {
  return groups.flatMap((group) => {
    const items = group.items.filter(
      ({ eventDateTime }) => Date.parse(eventDateTime) <= now && storyEndsAt(eventDateTime) > now,
    );
    const latest = items.at(-1);
    if (!latest) return [];
    return items.length === group.items.length
      ? group
      : { ...group, items, latestEventDateTime: latest.eventDateTime };
  });
}

/** The sightings that may still matter, out of what was stored. */
export const pruneSeenStories = (
  seen: Readonly<Record<string, unknown>>,
  now: number,
  maxAgeMs: number,
): Record<string, number> =>
  Object.fromEntries(
    Object.entries(seen).flatMap(([id, at]) =>
      typeof at === 'number' && now - at <= maxAgeMs ? [[id, at]] : [],
    ),
  );
