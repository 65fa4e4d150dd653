import type { FitnessActivity } from '../activity/FitnessActivity.ts';
import type { CustomFeedPostStatusEnum } from '../api/valueSets/customFeedPostStatusEnum.generated.ts';
import type { FeedItemTypeEnum } from '../api/valueSets/feedItemTypeEnum.generated.ts';
import type { CreatorProfile } from '../account/CreatorProfile.ts';
import type { MediaAsset } from '../media/MediaAsset.ts';
import type { Workout, WorkoutAchievement } from '../training/workout/Workout.ts';

/** One thing that somebody did or wrote, as the feed lists it. */
export interface FeedItem {
  /** The id of the workout, activity or post. A session that waits for its upload has none. */
  feedItemId?: string;
  feedItemType?: FeedItemTypeEnum;
  creatorProfileId?: string | undefined;
  creatorProfile?: CreatorProfile | null | undefined;
  /** The squad that a post was written to. */
  squadId?: string | null;
  squadName?: string | null;
  /** When it happened. The feed is ordered by it. */
  eventDateTime?: string | null | undefined;
  /** What somebody wrote, and the pictures that they added. */
  feedItemDescription?: string | null;
  feedItemMedia?: MediaAsset[] | null;
  achievementData?: WorkoutAchievement[] | null | undefined;
  /** Only an explicit false hides it. */
  showInFeed?: boolean | undefined;
  workout?: Workout;
  fitnessActivity?: FeedActivity;
  customPost?: { customFeedPostId?: string; status?: CustomFeedPostStatusEnum };
  userClaps?: number;
  totalClaps?: number;
  commentCount?: number;
}

/** An activity in the feed. One that waits for its upload has no id yet. */
export type FeedActivity = Partial<FitnessActivity>;
