import { coachingOnboardingUpdateRequestExperienceLevelEnum } from '../../api/valueSets/coachingOnboardingUpdateRequestExperienceLevelEnum.generated.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import {
  dietaryPreferencesFromProfile,
  type DietaryPreferences,
  dietaryPreferencesToProfile,
} from '../../food/nutrition/dietaryPreferences.ts';
import { MEAL_DIETS } from '../../food/nutrition/dietOptions.table.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { isYmd, toLocalYmd } from '../../utils/localDay.ts';
import type { ClientProfile, ClientProfileUpdate, ClientProgress } from './ClientProfile.ts';
import {
  blankIntakeStep,
  COACH_INTAKE_STEP_IDS,
  type CoachIntakeAnswers,
  type CoachIntakeStepId,
  isIntakeStepAnswered,
  toSavedNote,
} from '../intake/coachIntake.ts';

const LEVELS = Object.values(coachingOnboardingUpdateRequestExperienceLevelEnum);
type Level = (typeof LEVELS)[number];

/** What a coach edits of a client's profile. */
export interface ClientProfileForm {
  experienceLevel: Level | null;
  heightCm: number | null;
  /** YYYY-MM-DD. */
  birthDate: string | null;
  fitnessGoals: readonly string[];
  injuries: readonly string[];
  dietary: DietaryPreferences;
  intake: CoachIntakeAnswers;
}

export const CLIENT_PROFILE_LIMITS = {
  // 12 and 118 inches.
  minHeightCm: 30,
  maxHeightCm: 300,
  maxEntries: 30,
  /** As long as an injury may be where people keep their own. */
  maxEntryLength: 200,
} as const;

type AnswerKey = keyof CoachIntakeAnswers;
const ANSWER_KEYS = COACH_INTAKE_STEP_IDS.flatMap((id) => Object.keys(blankIntakeStep(id)) as AnswerKey[]);

const isBlank = (answer: unknown) =>
  answer === null ||
  answer === undefined ||
  (typeof answer === 'string' && answer.trim() === '') ||
  (Array.isArray(answer) && answer.length === 0);

const sameItems = (one: readonly unknown[], other: readonly unknown[]) =>
  one.length === other.length && one.every((item, place) => item === other[place]);

export function sameAnswer(one: unknown, other: unknown): boolean {
  if (isBlank(one) && isBlank(other)) return true;
  return Array.isArray(one) && Array.isArray(other) ? sameItems(one, other) : one === other;
}

const sameSet = (one: readonly string[], other: readonly string[]) =>
  sameItems([...new Set(one)].toSorted(), [...new Set(other)].toSorted());

export const dietaryPreferencesEqual = (one: DietaryPreferences, other: DietaryPreferences) =>
  sameSet(one.favorDiets, other.favorDiets) &&
  sameSet(one.avoidAllergens, other.avoidAllergens) &&
  sameSet(one.avoidFoods, other.avoidFoods);

/** Our own spelling of a diet, where it is one that is offered. */
export const toCanonicalDiet = (diet: string) =>
  MEAL_DIETS.find(({ label }) => label.source.toLowerCase() === diet.toLowerCase())?.label.source ?? diet;

function toDietary({ dietaryPreferences, avoidAllergens, avoidFoods }: ClientProgress): DietaryPreferences {
  const known = dietaryPreferencesFromProfile({
    diets: [...(dietaryPreferences ?? [])],
    avoidAllergens: [...(avoidAllergens ?? [])],
    avoidFoods: [...(avoidFoods ?? [])],
  });
  return { ...known, favorDiets: known.favorDiets.map(toCanonicalDiet) };
}

export function clientProfileFormValues({ birthDate, progress }: ClientProfile): ClientProfileForm {
  return {
    experienceLevel: LEVELS.find((level) => level === progress.experienceLevel) ?? null,
    heightCm: progress.heightCm ?? null,
    birthDate: birthDate?.slice(0, 10) || null,
    fitnessGoals: [...(progress.fitnessGoals ?? [])],
    injuries: [...(progress.injuries ?? [])],
    dietary: toDietary(progress),
    intake: { ...progress.intake },
  };
}

export function clientProfileFormProblem(
  { heightCm, birthDate, fitnessGoals, injuries, dietary }: ClientProfileForm,
  system: MeasurementSystem,
  now = new Date(),
): Phrase | null {
  const { minHeightCm: min, maxHeightCm: max, maxEntries, maxEntryLength } = CLIENT_PROFILE_LIMITS;
  if (heightCm !== null && !(heightCm >= min && heightCm <= max)) {
    return system === 'imperial'
      ? phrase('Enter a height between 12 and 118 inches.')
      : phrase('Enter a height between {min} and {max} cm.', { min, max });
  }
  if (birthDate !== null && !(isYmd(birthDate) && birthDate >= '1900' && birthDate <= toLocalYmd(now))) {
    return phrase('Enter a date of birth between 1900 and today.');
  }
  const lists = [
    [phrase('fitness goals'), fitnessGoals],
    [phrase('injuries'), injuries],
    [phrase('diets'), dietary.favorDiets],
    [phrase('foods to avoid'), dietary.avoidFoods],
  ] as const;
  for (const [name, list] of lists) {
    if (list.length > maxEntries) return phrase('Keep {name} to {max} or fewer.', { name, max: maxEntries });
    if (list.some((entry) => entry.trim().length > maxEntryLength)) {
      return phrase('Keep each of the {name} under {max} characters.', { name, max: maxEntryLength });
    }
  }
  return null;
}

/** Only what was changed is written anew. Null when nothing is answered any more. */
export function clientIntakeForSave(
  saved: CoachIntakeAnswers | null | undefined,
  edited: CoachIntakeAnswers,
): CoachIntakeAnswers | null {
  const changed = ANSWER_KEYS.filter((key) => !sameAnswer(saved?.[key], edited[key]));
  if (changed.length === 0) return saved ?? null;
  const kept = ANSWER_KEYS.filter((key) => !changed.includes(key) && saved && key in saved);
  const next = Object.fromEntries([
    ...kept.map((key) => [key, saved?.[key]]),
    ...changed.map((key) => [key, toSavedAnswer(edited[key])]),
  ]) as CoachIntakeAnswers;
  return COACH_INTAKE_STEP_IDS.some((id) => isIntakeStepAnswered(id, next)) ? next : null;
}

const toSavedAnswer = (answer: unknown) =>
  isBlank(answer) ? null : typeof answer === 'string' ? toSavedNote(answer) : answer;

export function clientProfileUpdateRequest(
  profile: ClientProfile,
  form: ClientProfileForm,
): ClientProfileUpdate {
  const { experienceLevel, heightCm, birthDate, fitnessGoals, injuries, dietary } = form;
  const hasNewDiet = !dietaryPreferencesEqual(dietary, toDietary(profile.progress));
  const { diets, avoidAllergens, avoidFoods } = dietaryPreferencesToProfile(dietary);
  return {
    onboarding: {
      experienceLevel,
      heightCm,
      birthDate,
      fitnessGoals,
      injuries,
      intake: clientIntakeForSave(profile.progress.intake, form.intake),
      ...(hasNewDiet && { dietaryPreferences: diets, avoidAllergens, avoidFoods }),
    },
    ...(profile.internalNotes && { internalNotes: profile.internalNotes }),
    expectedUpdatedAt: profile.updatedAt ?? null,
  };
}

export const applyIntakePatch = (
  intake: CoachIntakeAnswers,
  patch: Partial<CoachIntakeAnswers>,
): CoachIntakeAnswers => ({ ...intake, ...patch });

export const clearIntakeStep = (intake: CoachIntakeAnswers, id: CoachIntakeStepId): CoachIntakeAnswers => ({
  ...intake,
  ...blankIntakeStep(id),
});
