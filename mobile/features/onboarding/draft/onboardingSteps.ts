import {
  COACH_INTAKE_STEP_IDS,
  type CoachIntakeContext,
  isCoachIntakeStepId,
  isIntakeStepVisible,
} from '@corvanta/shared/src/coaching/intake/coachIntake';

export const ACCOUNT_STEP = 'account';

/** The questions in their order. */
export const ONBOARDING_STEPS = [
  'gender',
  'birthDate',
  'bodyProfile',
  'workoutLocation',
  'goals',
  'experience',
  ...COACH_INTAKE_STEP_IDS,
  'profile',
  ACCOUNT_STEP,
  'healthData',
  'notifications',
  'friends',
  'summary',
] as const;
export type OnboardingStepId = (typeof ONBOARDING_STEPS)[number];

/** Questions of earlier versions, which somebody may have stopped at. */
export const LEGACY_STEP_ALIASES: Readonly<Record<string, OnboardingStepId>> = {
  goalWeight: 'workoutLocation',
  programFit: 'healthData',
  programNeeds: 'healthData',
  programPicks: 'healthData',
};

/** What decides which questions a person sees. */
export interface OnboardingSkipContext {
  /** Null when no coach asks for an intake. */
  coachIntake: CoachIntakeContext | null;
  isAuthenticated: boolean;
  /** Somebody who has an account walks through all of it once more. */
  rehearsal: boolean;
  notificationsGranted: boolean;
}

/** Where somebody goes on. What follows the account's step needs an account. */
export function resumedOnboardingStepIndex(stored: string | null | undefined, hasAccount: boolean): number {
  const id = LEGACY_STEP_ALIASES[stored ?? ''] ?? stored;
  const index = Math.max(
    0,
    ONBOARDING_STEPS.findIndex((step) => step === id),
  );
  return hasAccount ? index : Math.min(index, ONBOARDING_STEPS.indexOf(ACCOUNT_STEP));
}

export function isOnboardingStepSkipped(step: OnboardingStepId, context: OnboardingSkipContext): boolean {
  if (isCoachIntakeStepId(step))
    return context.coachIntake === null || !isIntakeStepVisible(step, context.coachIntake);
  if (step === ACCOUNT_STEP) return context.isAuthenticated && !context.rehearsal;
  return step === 'notifications' && context.notificationsGranted;
}

/** The next question in a direction that isn't skipped, or -1 at either end. */
export function nextVisibleStepIndex(
  steps: readonly OnboardingStepId[],
  start: number,
  direction: 1 | -1,
  isSkipped: (step: OnboardingStepId) => boolean,
): number {
  for (let index = start + direction; ; index += direction) {
    const step = steps[index];
    if (step === undefined) return -1;
    if (!isSkipped(step)) return index;
  }
}
