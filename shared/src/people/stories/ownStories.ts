import type { FitnessActivity } from '../../activity/FitnessActivity.ts';
import type { FeedItem } from '../FeedItem.ts';
import { workoutToFeedItem } from '../feedItems.ts';
import type { Workout } from '../../training/workout/Workout.ts';
import { type StoryItem, toStoryItem } from './storyGroups.ts';

/**
 * A person's own stories out of their archive and their device. The server learns of a workout's changes with the next
 * sync, and of an activity's photos with its upload, so what the device says of them counts.
 */
export function joinOwnStories(
  archive: readonly StoryItem[],
  workouts: readonly Workout[],
  unsentActivities: readonly FitnessActivity[] = [],
): StoryItem[] {
  const archived = new Map(archive.map((item) => [item.feedItemId, item] as const));
  const onDevice = new Set([
    ...workouts.map(({ workoutId }) => workoutId),
    ...unsentActivities.map(({ fitnessActivityId }) => fitnessActivityId),
  ]);
  const told = [
    ...workouts.filter(({ showInFeed }) => showInFeed !== false).map((workout) => workoutToFeedItem(workout)),
    ...unsentActivities.filter(({ showInFeed }) => showInFeed).map(activityToFeedItem),
  ];
  const fresh = told.flatMap((one) => {
    const item = toStoryItem(one);
    if (!item) return [];
    const { userClaps = 0, totalClaps = 0, hiddenFromStory = false } = archived.get(item.feedItemId) ?? {};
    return { ...item, userClaps, totalClaps, hiddenFromStory };
  });
  return [...fresh, ...archive.filter(({ feedItemId }) => !onDevice.has(feedItemId))].toSorted(
    (a, b) => Date.parse(b.eventDateTime) - Date.parse(a.eventDateTime),
  );
}

const activityToFeedItem = (fitnessActivity: FitnessActivity): FeedItem => ({
  feedItemId: fitnessActivity.fitnessActivityId,
  feedItemType: 'ACTIVITY',
  eventDateTime: fitnessActivity.endedAt,
  fitnessActivity,
});
