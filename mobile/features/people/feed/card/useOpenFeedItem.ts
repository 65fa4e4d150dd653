import type { FeedItem } from '@corvanta/shared/src/people/FeedItem';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** The way to an item's own page, if it has one. */
export function useOpenFeedItem({ feedItemType, feedItemId, workout, fitnessActivity }: FeedItem) {
  const navigation = useRootStackNavigation();
  const workoutId = feedItemId ?? workout?.workoutId;
  const fitnessActivityId = feedItemId ?? fitnessActivity?.fitnessActivityId;
  if (feedItemType === 'WORKOUT' && workoutId)
    return () => navigation.navigate('WorkoutDetail', { workoutId });
  if (feedItemType === 'ACTIVITY' && fitnessActivityId) {
    return () => navigation.navigate('ActivityPost', { fitnessActivityId });
  }
  if (feedItemType === 'POST' && feedItemId) {
    return () => navigation.navigate('UserPost', { userPostId: feedItemId });
  }
  return undefined;
}
