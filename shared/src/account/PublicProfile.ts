import type { CreatorProfile } from './CreatorProfile.ts';
import type { SocialAccount } from './socialAccounts.ts';

/** A person as others see them, and their relation to the caller. */
export interface PublicProfile extends CreatorProfile {
  creatorProfileId: string;
  /** "verified" gets a mark. */
  creatorProfileType?: string | null;
  profileBanner?: CreatorProfile['profilePhoto'];
  colorTheme?: string | null;
  bio?: string | null;
  /** Which sections others see: `profileSections`. */
  profileVisibility?: number | null;
  socialMediaAccounts?: readonly SocialAccount[] | null;
  followerCount?: number;
  followingCount?: number;
  /** The caller follows this person. */
  isFollowing?: boolean;
  /** This person follows the caller. */
  followsYou?: boolean;
}

/** Whether a code leads to a profile that is still free. */
export interface ClaimPreview {
  valid: boolean;
  profile: PublicProfile | null;
}

/** What somebody has after taking over a prepared profile. */
export interface ProfileClaim {
  /** The handle that came with it. */
  adoptedUsername?: string | null;
  profile?: PublicProfile | null;
}
