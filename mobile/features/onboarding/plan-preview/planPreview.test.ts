import { expect, test } from 'vitest';
import { createOnboardingDraft, type OnboardingDraft } from '../draft/onboardingDraft';
import { buildPlanPreview } from './planPreview';

const preview = (answers: Partial<OnboardingDraft>) =>
  buildPlanPreview({ ...createOnboardingDraft(null), ...answers });

test.each<[string, Partial<OnboardingDraft>, object[]]>([
  ['nothing', {}, []],
  [
    'a gym that was picked and one that was typed',
    {
      workoutLocation: 'gym',
      selectedGymName: ' Iron Yard ',
      customGymName: 'Other',
      experienceLevel: 'Beginner',
    },
    [{ kind: 'training', location: 'gym', placeLabel: 'Iron Yard', experienceLevel: 'Beginner' }],
  ],
  ['a gym without a name', { workoutLocation: 'gym', customGymName: '  ' }, [{ placeLabel: null }]],
  [
    'home, with an old gym',
    { workoutLocation: 'home', selectedGymName: 'Iron Yard' },
    [{ placeLabel: null }],
  ],
  ['a handle without a name', { userName: 'ada', displayName: ' ' }, []],
  [
    'everything',
    { workoutLocation: 'home', fitnessGoals: ['Lose fat'], userName: ' Ada ', displayName: ' Ada L ' },
    [
      { kind: 'training' },
      { kind: 'focus', goals: ['Lose fat'] },
      { kind: 'profile', name: 'Ada L', handle: 'ada' },
    ],
  ],
])('the plan after %s', (_what, answers, cards) => expect(preview(answers)).toMatchObject(cards));
