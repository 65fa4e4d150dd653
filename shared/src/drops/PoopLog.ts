import type { PoopLogVisibilityEnum } from '../api/valueSets/poopLogVisibilityEnum.generated.ts';
import type { PublicProfile } from '../account/PublicProfile.ts';

/** Who takes longer has forgotten the timer. */
export const LONGEST_STAY_SECONDS = 86_400;

/** One drop. */
export interface PoopLog {
  poopLogId: string;
  isOwner: boolean;
  visibility: PoopLogVisibilityEnum;
  /** On the Bristol scale, from 1 to 7. */
  bristolType: number;
  /** From 1 to 5. */
  rating: number;
  loggedAt: string;
  durationSeconds?: number | null;
  latitude?: number | null;
  longitude?: number | null;
  locationName?: string | null;
  reactionCount: number;
  hasReacted: boolean;
  /** Whose it is, on other people's drops. */
  creatorProfile?: PublicProfile;
}

export interface NewDrop {
  bristolType: number;
  rating: number;
  loggedAt: string;
  durationSeconds?: number;
  visibility: PoopLogVisibilityEnum;
  latitude?: number;
  longitude?: number;
  locationName?: string;
}

export interface PoopCloseFriends {
  friends: { creatorProfile: PublicProfile; isCloseFriend: boolean }[];
}

/** What came of a file from another app. */
export interface PoopImportResult {
  imported?: number;
  duplicates?: number;
  failed?: number;
  errors?: { row?: number; reason: string }[];
}
