import type { MediaAsset } from '../media/MediaAsset.ts';

/** The public face of a user: who made a workout, a post or a recipe. */
export interface CreatorProfile {
  creatorProfileId?: string;
  userId?: string;
  displayName?: string | null;
  fullName?: string | null;
  userName?: string | null;
  profilePhoto?: MediaAsset | null;
}
