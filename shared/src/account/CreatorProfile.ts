import type { MediaAsset } from '../media/MediaAsset.ts';

/** The public profile of a user, for example as the author of a workout. */
export interface CreatorProfile {
  creatorProfileId?: string;
  userId?: string;
  displayName?: string | null;
  fullName?: string | null;
  userName?: string | null;
  profilePhoto?: MediaAsset | null;
}
