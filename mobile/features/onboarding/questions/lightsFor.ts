import type { OnboardingStepId } from '../draft/onboardingSteps';

const LIGHTS: Partial<Record<OnboardingStepId, string>> = {
  birthDate: 'review',
  bodyProfile: 'fuel',
  workoutLocation: 'place',
  goals: 'reach',
  experience: 'work',
  account: 'signin',
  friends: 'move',
  summary: 'finale',
};

/** How the lights stand behind a question. */
export const lightsFor = (step: OnboardingStepId) => LIGHTS[step] ?? 'questions';
