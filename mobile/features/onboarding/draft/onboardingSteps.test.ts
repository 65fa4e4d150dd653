import { expect, test } from 'vitest';
import {
  isOnboardingStepSkipped,
  nextVisibleStepIndex,
  ONBOARDING_STEPS,
  resumedOnboardingStepIndex,
} from './onboardingSteps';

const nobody = { coachIntake: null, isAuthenticated: false, rehearsal: false, notificationsGranted: false };

test.each([
  [null, false, 'gender'],
  ['nonsense', true, 'gender'],
  ['goalWeight', false, 'workoutLocation'],
  ['summary', false, 'account'],
  ['programPicks', false, 'account'],
  ['programPicks', true, 'healthData'],
  ['summary', true, 'summary'],
] as const)('somebody who stopped at %s goes on where they can (account: %s)', (stored, hasAccount, step) => {
  expect(ONBOARDING_STEPS[resumedOnboardingStepIndex(stored, hasAccount)]).toBe(step);
});

test('questions that do not concern a person are passed over in both directions', () => {
  const walk = (start: number, direction: 1 | -1, context: typeof nobody) =>
    ONBOARDING_STEPS[
      nextVisibleStepIndex(ONBOARDING_STEPS, start, direction, (step) =>
        isOnboardingStepSkipped(step, context),
      )
    ];
  const at = (step: (typeof ONBOARDING_STEPS)[number]) => ONBOARDING_STEPS.indexOf(step);
  const member = { ...nobody, isAuthenticated: true, notificationsGranted: true };
  expect(walk(at('experience'), 1, nobody)).toBe('profile');
  expect(walk(at('profile'), 1, nobody)).toBe('account');
  expect(walk(at('profile'), 1, member)).toBe('healthData');
  expect(walk(at('profile'), 1, { ...member, rehearsal: true })).toBe('account');
  expect(walk(at('friends'), -1, member)).toBe('healthData');
  expect(walk(at('gender'), -1, nobody)).toBeUndefined();
  expect(walk(at('summary'), 1, nobody)).toBeUndefined();
});

test('a coach adds the questions that they ask', () => {
  const answers = { pastAttempts: ['none'] };
  const coachIntake = {
    enabledSteps: ['homeEquipment', 'pastStruggles', 'sleep'],
    workoutLocation: 'home',
    answers,
  };
  const shown = ONBOARDING_STEPS.filter((step) => !isOnboardingStepSkipped(step, { ...nobody, coachIntake }));
  expect(shown.slice(6, 9)).toEqual(['homeEquipment', 'sleep', 'profile']);
});
