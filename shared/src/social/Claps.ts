import type { PublicProfile } from '../creator/PublicProfile.ts';

/** The high fives of a workout, an activity or a post. */
export interface Claps {
  /** The caller's own. */
  userClaps: number;
  totalClaps: number;
}

/** For one thing; the server counts no more. */
export const MOST_CLAPS_PER_PERSON = 50;

/** One person's claps, as lists of them show. */
export interface FeedClap {
  creatorProfile: PublicProfile;
  count: number;
}
