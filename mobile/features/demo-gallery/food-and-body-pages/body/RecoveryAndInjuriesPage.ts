import { createValuePage } from '../../page-kit/createValuePage';
import { PickerMock } from './PickerMock';
import { RecoveryHero } from './RecoveryHero';

export const RecoveryAndInjuriesPage = createValuePage({
  title: 'Recovery and injuries',
  lead: 'Muscles don’t grow while you lift, but in the days after. The app keeps an eye on those days.',
  accent: '#14B8A6',
  Hero: RecoveryHero,
  sections: [
    {
      title: 'After a hard leg day',
      body: 'Squats, Romanian deadlifts and a leg press, four sets each. See how the legs come back.',
      Drawing: PickerMock,
      note: 'Worked out from the sets that you log and the days since. How you slept, and how you feel, only you know.',
    },
    {
      title: 'What it is good for',
      facts: [
        {
          icon: 'sparkles-outline',
          title: 'Today’s workout goes by it',
          line: 'What is tired waits, and what is rested comes first.',
        },
        {
          icon: 'body-outline',
          title: 'A look before you plan',
          line: 'The figure shows in a second whether it is a day for pressing or for pulling.',
        },
        {
          icon: 'hand-left-outline',
          title: 'It forbids nothing',
          line: 'You can train a tired muscle. Less weight is often enough.',
        },
      ],
    },
    {
      title: 'When something hurts',
      body: 'Note it under Settings, in your training profile: a shoulder, a knee, or in your own words. It then stands beside each workout that is made for you, as a reminder.',
      facts: [
        {
          icon: 'warning-outline',
          title: 'It doesn’t change the exercises',
          line: 'Made workouts don’t leave anything out because of it. Look at each exercise, and swap what your doctor or physiotherapist has advised against.',
        },
        {
          icon: 'chatbox-ellipses-outline',
          title: 'Unless you say it',
          line: 'Where you describe a workout in your own words, write what hurts: exercises that strain it are left out.',
        },
        {
          icon: 'lock-closed-outline',
          title: 'Who sees it',
          line: 'You, and a coach whom you have accepted.',
        },
      ],
      quote: 'Pain is a reason to stop, never one to push through.',
    },
    {
      title: 'When to have it looked at',
      body: 'Pain that is sharp, that comes with swelling or numbness, or that is still there after a few days belongs to a doctor. No app can see it.',
    },
  ],
  closing: {
    title: 'Rest is a part of the plan',
    body: 'You find Recovery among the tools under Train. Two days off a week don’t break your streak.',
    action: 'Continue',
  },
});
