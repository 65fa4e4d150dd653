import { buildBirthDateIso } from '@corvanta/shared/src/account/birthDate';
import type { OnboardingDraft } from '../draft/onboardingDraft';
import type { OnboardingStepId } from '../draft/onboardingSteps';

const HAS_ANSWER: Partial<Record<OnboardingStepId, (draft: OnboardingDraft) => boolean>> = {
  gender: ({ gender }) => gender !== null,
  birthDate: (draft) => buildBirthDateIso(draft) !== null,
  workoutLocation: ({ workoutLocation }) => workoutLocation !== null,
  goals: ({ fitnessGoals }) => fitnessGoals.length > 0,
  experience: ({ experienceLevel }) => experienceLevel !== null,
};

/** Whether a person can go on from a question with their answer. */
export const isStepAnswered = (step: OnboardingStepId, draft: OnboardingDraft) =>
  HAS_ANSWER[step]?.(draft) ?? true;

const NEEDED: readonly OnboardingStepId[] = ['profile', 'account', 'healthData', 'summary'];

/** Only the name and the account are needed. The page about health data has a way on of its own. */
export const isStepOptional = (step: OnboardingStepId) => !NEEDED.includes(step);
