import type { BirthDateDraft } from '@corvanta/shared/src/account/birthDate';
import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import {
  userGenderEnum,
  type UserGenderEnum,
} from '@corvanta/shared/src/api/valueSets/userGenderEnum.generated';
import type { CoachIntakeAnswers } from '@corvanta/shared/src/coaching/intake/coachIntake';
import {
  EXPERIENCE_OPTIONS,
  FITNESS_GOAL_OPTIONS,
} from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import type { GooglePlaceDetails } from '@corvanta/shared/src/gyms/googlePlaces';
import { isRealPhotoUrl } from '@corvanta/shared/src/media/isRealPhotoUrl';
import { resolveOnboardingMeasurementSystem } from '@corvanta/shared/src/units/defaultMeasurementSystem';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';

/** A new person's answers. Open ones are null or empty. */
export interface OnboardingDraft extends BirthDateDraft {
  /** The handle as it was typed. */
  userName: string;
  displayName: string;
  /** A picture that the person chose, as `keptPicture` names it. */
  avatarUri: string | null;
  /** What a drawn avatar is made of. */
  avatarSeed: string | null;
  avatarTouched: boolean;
  gender: UserGenderEnum | null;
  measurementSystem: MeasurementSystem;
  heightCm: number | null;
  weightKg: number | null;
  experienceLevel: string | null;
  /** The goals' English texts, as `GOALS` has them. */
  fitnessGoals: readonly string[];
  workoutLocation: 'home' | 'gym' | null;
  /** A gym that the server knows. */
  selectedGymId: string | null;
  selectedGymName: string | null;
  selectedGymAddress: string | null;
  /** A gym that a search on the map found. */
  selectedGooglePlace: GooglePlaceDetails | null;
  /** A gym that was typed by hand. */
  customGymName: string;
  coachIntake: CoachIntakeAnswers | null;
  claudeIntroSeen: boolean;
}

export const GOAL_LOSE_FAT = 'Lose fat';
export const GOAL_GAIN_WEIGHT = 'Gain weight';
/** Somebody who names no goal. It isn't offered among them. */
export const GOAL_JUST_EXPLORING = 'Just exploring';
/** By their English texts, which other features read. */
export const GOALS: readonly string[] = [
  ...FITNESS_GOAL_OPTIONS.map(({ value }) => value),
  GOAL_JUST_EXPLORING,
];

export const EXPERIENCE_LEVELS = EXPERIENCE_OPTIONS.map(({ value, label, detail }) => ({
  level: value,
  title: label,
  detail,
}));

/** Adds a goal or takes it away. Nobody loses and gains weight at once, so of those two the newer one stays. */
export function toggleGoal(goals: readonly string[], goal: string): string[] {
  if (goals.includes(goal)) return goals.filter((one) => one !== goal);
  const opposite = { [GOAL_LOSE_FAT]: GOAL_GAIN_WEIGHT, [GOAL_GAIN_WEIGHT]: GOAL_LOSE_FAT }[goal];
  return [...goals.filter((one) => one !== opposite), goal];
}

/** The answers of somebody who has given none. */
export const createOnboardingDraft = (account: UserInfo | null): OnboardingDraft => ({
  userName: '',
  displayName: '',
  avatarUri: null,
  avatarSeed: null,
  avatarTouched: false,
  gender: null,
  birthYear: null,
  birthMonth: null,
  birthDay: null,
  measurementSystem: resolveOnboardingMeasurementSystem(account?.measurementSystem),
  heightCm: null,
  weightKg: null,
  experienceLevel: null,
  fitnessGoals: [],
  workoutLocation: null,
  selectedGymId: null,
  selectedGymName: null,
  selectedGymAddress: null,
  selectedGooglePlace: null,
  customGymName: '',
  coachIntake: null,
  claudeIntroSeen: false,
});

/** Lays stored answers over the fresh ones. One that makes no sense costs that answer alone. */
export function mergeStoredOnboardingDraft(
  fresh: OnboardingDraft,
  stored: unknown,
  { existingProfilePhotoUrl }: { existingProfilePhotoUrl?: string | null | undefined } = {},
): OnboardingDraft {
  const answers = toRecord(stored);
  const merged = Object.fromEntries(
    Object.entries(fresh).map(([name, value]) => [
      name,
      READ[name as keyof OnboardingDraft](answers[name]) ?? value,
    ]),
  ) as unknown as OnboardingDraft;
  return { ...merged, avatarSeed: seedBeside(merged, existingProfilePhotoUrl) };
}

/** What an account that becomes known adds to the answers. Whatever the person has said themselves stays. */
export function adoptAccountIntoDraft(draft: OnboardingDraft, account: UserInfo): OnboardingDraft {
  const { displayName, profilePhoto } = account.creatorProfile ?? {};
  return {
    ...draft,
    userName: draft.userName.trim() ? draft.userName : (account.userName ?? '').trim().toLowerCase(),
    displayName: draft.displayName.trim() ? draft.displayName : (displayName ?? '').trim(),
    avatarSeed: seedBeside(draft, profilePhoto?.fileUrl),
  };
}

/** A drawn avatar never takes the place of a photo, unless the person wants it. */
function seedBeside(
  { avatarTouched, avatarUri, avatarSeed }: OnboardingDraft,
  photoUrl: string | null | undefined,
): string | null {
  return avatarTouched || avatarUri !== null || !isRealPhotoUrl(photoUrl?.trim()) ? avatarSeed : null;
}

type Reader<Value> = (stored: unknown) => Value | undefined;
const text: Reader<string> = (value) => (typeof value === 'string' ? value : undefined);
const flag: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : undefined);
const amount: Reader<number> = (value) => (typeof value === 'number' && value > 0 ? value : undefined);
const oneOf =
  <Value extends string>(values: readonly Value[]): Reader<Value> =>
  (value) =>
    values.find((one) => one === value);

const READ: { [Name in keyof OnboardingDraft]: Reader<OnboardingDraft[Name]> } = {
  userName: text,
  displayName: text,
  avatarUri: text,
  avatarSeed: text,
  avatarTouched: flag,
  gender: oneOf(Object.values(userGenderEnum)),
  birthYear: amount,
  birthMonth: amount,
  birthDay: amount,
  measurementSystem: oneOf(['metric', 'imperial']),
  heightCm: amount,
  weightKg: amount,
  experienceLevel: oneOf(EXPERIENCE_LEVELS.map(({ level }) => level)),
  fitnessGoals: (value) => (Array.isArray(value) ? value.filter((goal) => GOALS.includes(goal)) : undefined),
  workoutLocation: oneOf(['home', 'gym']),
  selectedGymId: text,
  selectedGymName: text,
  selectedGymAddress: text,
  selectedGooglePlace: (value) =>
    text(toRecord(value).placeId) === undefined ? undefined : (value as GooglePlaceDetails),
  customGymName: text,
  coachIntake: (value) => (isRecord(value) ? value : undefined),
  claudeIntroSeen: flag,
};
