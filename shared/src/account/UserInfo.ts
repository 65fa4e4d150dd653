import type { PoopLogVisibilityEnum } from '../api/valueSets/poopLogVisibilityEnum.generated.ts';
import type { SocialAccount } from './socialAccounts.ts';
import type { CreatorProfile } from './CreatorProfile.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';

/** The signed-in person's own record. Offline it may have been built from an access token and hold little else than ids. */
export interface UserInfo {
  userId: string;
  /**
   * 32 hexadecimal digits that only this account is told. Ids that all its devices must give alike follow from them, so that
   * nobody else can take them first.
   */
  privateId?: string;
  /** The handle. */
  userName?: string | null;
  email?: string | null;
  phoneNumber?: string | null;
  emailConfirmed?: boolean;
  creatorProfileId?: string | null;
  creatorProfile?: OwnCreatorProfile | null;
  roles?: string[];
  measurementSystem?: MeasurementSystem | null;
  startWeekOnSunday?: boolean | null;
  /** Where the person's phone was last, as an IANA name. Others plan for their days. */
  timeZone?: string | null;
  onboardingStatus?: OnboardingStatus;
  featureFlags?: string[];
  /** The workspaces that are switched on; all of them when absent. */
  enabledWorkspaces?: string[] | null;
  userPrivateMeta?: UserPrivateMeta | null;
  autoStopAbandonedWorkouts?: number | null;
  darkTheme?: 'dark' | 'oled' | null;
  themeMode?: 'light' | 'dark' | 'system' | null;
  colorTheme?: 'gold' | 'teal' | 'blue' | 'purple' | 'coral' | 'green' | 'pink' | null;
}

export type OnboardingStatus = 'NotStarted' | 'EmailVerification' | 'ProfileSetup' | 'Tutorial' | 'Completed';

export interface OwnCreatorProfile extends CreatorProfile {
  profileBanner?: CreatorProfile['profilePhoto'];
  socialMediaAccounts?: readonly SocialAccount[] | null;
  bio?: string | null;
  creatorProfileType?: string | null;
  isFeminine?: boolean | null;
  /** Which sections others see: `people/profile/profileSections`. */
  profileVisibility?: number | null;
}

/** Settings and body data that only the person sees. Features check each field that they read. */
export interface UserPrivateMeta {
  gender?: 'Male' | 'Female' | 'MTF' | 'FTM' | 'Potato' | null;
  /** As YYYY-MM-DD. */
  birthDate?: string | null;
  age?: number | null;
  heightCm?: number | null;
  weightKg?: number | null;
  fitnessGoals?: string[] | null;
  experienceLevel?: string | null;
  /** Where they train: "gym", "home" or another place. */
  workoutLocation?: string | null;
  /** The gym where they train. */
  gymLocationId?: string | null;
  workoutProgression?: unknown;
  injuryTracking?: unknown;
  /** What they have told their coach: `CoachIntakeAnswers`. */
  coachIntake?: unknown;
  shareHealthActivities?: boolean | null;
  /** Whether their next workout shows in the feed. */
  showWorkoutsInFeed?: boolean | null;
  /** The same of their next run, ride or session. */
  showRecordingsInFeed?: boolean | null;
  /** Who sees their next drop. */
  dropVisibility?: PoopLogVisibilityEnum | null;
  goalWidgetOrder?: string[] | null;
  seenTourIds?: string[] | null;
  /** What they told about their weight goal. `readGoalProfile` reads it. */
  nutritionGoalProfile?: unknown;
}
