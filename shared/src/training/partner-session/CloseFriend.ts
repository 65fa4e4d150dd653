import type { CreatorProfile } from '../../account/CreatorProfile.ts';

/** Somebody with whom the person has trained. Each joins the other's workout without a code. */
export interface CloseFriend extends CreatorProfile {
  userId: string;
}

/** One whose workout can be joined now. */
export interface LiveCloseFriend extends CloseFriend {
  sessionId: string;
  startedAt: string;
}
