import type { PublicProfile } from '../account/PublicProfile.ts';

/** What somebody said about a workout, an activity or a post. */
export interface FeedComment {
  commentId: string;
  /** What it stands under. */
  feedItemId: string;
  text: string;
  createdAt: string;
  creatorProfile: PublicProfile;
  /** Its writer may, and whoever owns what it stands under. */
  canDelete: boolean;
}

/** How many there are beneath one thing. */
export type CommentCount = number;
