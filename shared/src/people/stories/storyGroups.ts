import type { FitnessActivity } from '../../activity/FitnessActivity.ts';
import type { FeedItem } from '../FeedItem.ts';
import type { Workout } from '../../training/workout/Workout.ts';
import type { CreatorProfile } from '../../account/CreatorProfile.ts';
import type { MediaAsset } from '../../media/MediaAsset.ts';
import { postStoryMedia } from '../../media/storyMedia.ts';

/** A workout or activity with photos or videos. */
export interface StoryItem {
  /** The id of the workout or activity. */
  feedItemId: string;
  feedItemType: 'WORKOUT' | 'ACTIVITY';
  /** When it ended. */
  eventDateTime: string;
  title: string | null;
  media: MediaAsset[];
  workout?: Workout;
  fitnessActivity?: FitnessActivity;
  userClaps: number;
  totalClaps: number;
  /** Its owner has taken it out of the row. Only the owner's archive knows. */
  hiddenFromStory?: boolean;
}

/** What one person has to show, as a strip of stories. */
export interface StoryGroup {
  creatorProfileId: string;
  creatorProfile: CreatorProfile | null;
  isSelf: boolean;
  latestEventDateTime: string;
  /** The oldest first. */
  items: StoryItem[];
}

/** Somebody who looked at a story, or cheered it in the feed without that. */
export interface StoryViewer {
  creatorProfile: CreatorProfile;
  viewedAt: string | null;
  claps: number;
}

type Owner = Pick<StoryGroup, 'creatorProfileId' | 'creatorProfile'>;

/** What the feed lists, as a story. Null without a photo or video to show. */
export function toStoryItem({
  feedItemId,
  feedItemType,
  eventDateTime,
  ...item
}: FeedItem): StoryItem | null {
  if (!feedItemId || !eventDateTime) return null;
  const { workout, fitnessActivity, userClaps = 0, totalClaps = 0 } = item;
  const shared = { feedItemId, eventDateTime, userClaps, totalClaps };
  if (feedItemType === 'WORKOUT' && workout) {
    const media = postStoryMedia(workout.workoutMedia);
    if (media.length === 0) return null;
    return { ...shared, feedItemType, title: workout.workoutTitle ?? null, media, workout };
  }
  if (feedItemType === 'ACTIVITY' && fitnessActivity) {
    const media = postStoryMedia(fitnessActivity.mediaAssets);
    if (media.length === 0) return null;
    const activity = fitnessActivity as FitnessActivity;
    return { ...shared, feedItemType, title: activity.title ?? null, media, fitnessActivity: activity };
  }
  return null;
}

/** The stories of one person. Null without any. */
export function toStoryGroup(owner: Owner, isSelf: boolean, items: readonly StoryItem[]): StoryGroup | null {
  const sorted = items.toSorted((a, b) => Date.parse(a.eventDateTime) - Date.parse(b.eventDateTime));
  const latest = sorted.at(-1);
  return latest ? { ...owner, isSelf, latestEventDateTime: latest.eventDateTime, items: sorted } : null;
}

/** The person's own workout as a story. Null without a photo or video to show. */
export const storyGroupForWorkout = (workout: Workout, owner: Owner): StoryGroup | null =>
  toOwnGroup(owner, {
    feedItemId: workout.workoutId,
    feedItemType: 'WORKOUT',
    eventDateTime: workout.workoutLogEndedAt || workout.workoutLogStartedAt,
    workout,
  });

export const storyGroupForActivity = (activity: FitnessActivity, owner: Owner): StoryGroup | null =>
  toOwnGroup(owner, {
    feedItemId: activity.fitnessActivityId,
    feedItemType: 'ACTIVITY',
    eventDateTime: activity.endedAt || activity.startedAt,
    fitnessActivity: activity,
  });

function toOwnGroup(
  owner: Owner,
  { feedItemId, ...item }: Omit<FeedItem, 'feedItemId'> & { feedItemId: string | undefined },
): StoryGroup | null {
  const story = feedItemId ? toStoryItem({ ...item, feedItemId }) : null;
  return story && toStoryGroup(owner, true, [story]);
}
