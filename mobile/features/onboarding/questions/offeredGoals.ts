import { getAgeFromDraft } from '@corvanta/shared/src/account/birthDate';
import { isGrowing, whyNotLose } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { GOAL_JUST_EXPLORING, GOAL_LOSE_FAT, GOALS, type OnboardingDraft } from '../draft/onboardingDraft';

type Body = Pick<OnboardingDraft, 'birthYear' | 'birthMonth' | 'birthDay' | 'heightCm' | 'weightKg'>;

/** What a person may train for. Nobody is offered to lose what they shouldn't. */
export function offeredGoals(body: Body, today: Date): readonly string[] {
  const goals = GOALS.filter((goal) => goal !== GOAL_JUST_EXPLORING);
  return mayLose(body, today) ? goals : goals.filter((goal) => goal !== GOAL_LOSE_FAT);
}

/** Who corrects their weight may have chosen a goal that they are no longer offered. */
export function chosenGoals(draft: OnboardingDraft, today: Date): string[] {
  const offered = offeredGoals(draft, today);
  return draft.fitnessGoals.filter((goal) => offered.includes(goal));
}

function mayLose({ heightCm, weightKg, ...birthDate }: Body, today: Date): boolean {
  const age = getAgeFromDraft(birthDate, today);
  if (age !== null && isGrowing({ age })) return false;
  if (heightCm === null || weightKg === null) return true;
  // Whoever doesn't tell their age is taken for an adult.
  return whyNotLose({ age: age ?? ADULT, heightCm, weightKg }) === null;
}

const ADULT = 30;
