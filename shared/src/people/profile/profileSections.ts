/** The parts of a profile that its owner shows or hides, one bit each. */
export const PROFILE_SECTION = {
  workoutLogs: 1,
  statistics: 2,
  myWorkouts: 4,
  myPrograms: 8,
  linkTree: 16,
  recipes: 32,
} as const;

export type ProfileSection = keyof typeof PROFILE_SECTION;
export type ProfileVisibilityFlags = Record<ProfileSection, boolean>;

const SECTIONS = Object.keys(PROFILE_SECTION) as ProfileSection[];

/** Everything but the links, which are shown once their owner wants it. */
export const DEFAULT_PROFILE_VISIBILITY = 47;

type Mask = number | null | undefined;

export const resolveVisibilityMask = (mask: Mask): number => mask ?? DEFAULT_PROFILE_VISIBILITY;

export const isSectionVisible = (mask: Mask, section: ProfileSection): boolean =>
  (resolveVisibilityMask(mask) & PROFILE_SECTION[section]) !== 0;

export const decodeProfileVisibility = (mask: Mask) =>
  Object.fromEntries(
    SECTIONS.map((section) => [section, isSectionVisible(mask, section)]),
  ) as ProfileVisibilityFlags;

/** Leaves all other bits as they are, also those that a newer app may know. */
export function setSectionVisible(mask: Mask, section: ProfileSection, isVisible: boolean): number {
  const bit = PROFILE_SECTION[section];
  const current = resolveVisibilityMask(mask);
  return isVisible ? current | bit : current & ~bit;
}
