import type { PublicProfile } from '../account/PublicProfile.ts';

/** The high fives of a workout, an activity or a post. */
export interface Claps {
  /** The caller's own. */
  userClaps: number;
  totalClaps: number;
}

/** The most claps that the server counts from one person for one thing. */
export const MOST_CLAPS_PER_PERSON = 50;

/** One person's claps, as lists of them show. */
export interface FeedClap {
  creatorProfile: PublicProfile;
  count: number;
}
