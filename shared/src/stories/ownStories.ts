import { workoutToFeedItem } from '../social/feedItems.ts';
import type { Workout } from '../workout/Workout.ts';
import { type StoryItem, toStoryItem } from './storyGroups.ts';

/**
 * A person's own stories out of their archive and their device. The server learns of a workout's changes with the next
 * sync, so what the device says of it counts.
 */
export function joinOwnStories(archive: readonly StoryItem[], workouts: readonly Workout[]): StoryItem[] {
  const archived = new Map(archive.map((item) => [item.feedItemId, item] as const));
  const onDevice = new Set(workouts.map(({ workoutId }) => workoutId));
  const fresh = workouts.flatMap((workout) => {
    const item = workout.showInFeed === false ? null : toStoryItem(workoutToFeedItem(workout));
    if (!item) return [];
    const { userClaps = 0, totalClaps = 0, hiddenFromStory = false } = archived.get(item.feedItemId) ?? {};
    return { ...item, userClaps, totalClaps, hiddenFromStory };
  });
  return [...fresh, ...archive.filter(({ feedItemId }) => !onDevice.has(feedItemId))].toSorted(
    (a, b) => Date.parse(b.eventDateTime) - Date.parse(a.eventDateTime),
  );
}
