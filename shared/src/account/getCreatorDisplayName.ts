import type { CreatorProfile } from './CreatorProfile.ts';

type CreatorNames = Pick<CreatorProfile, 'displayName' | 'fullName' | 'userName'>;

/** The name a profile is shown by. */
export const getCreatorDisplayName = (creator: CreatorNames | null | undefined, fallback: string) =>
  creator?.displayName?.trim() || creator?.fullName?.trim() || creator?.userName?.trim() || fallback;
