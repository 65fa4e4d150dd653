/*
 * Builds a reading page about swapping a lift by handing createValuePage plain data and two
 * components. The copy leans on the drawing under it: "These six" holds because ALTERNATIVES has
 * six rows and SwapTrial opens on the place that needs no filter. A row added to that table has to
 * be followed by a change of the words here.
 */
import { createValuePage } from '../../page-kit/createValuePage';
import { SwapHero } from './SwapHero';
import { SwapTrial } from './SwapTrial';

/**
 * Hero and Drawing take the components themselves, not elements, so SwapTrial can keep its own
 * state. Sections are listed in reading order, and each carries just the parts it needs: the first
 * a drawing, the second facts, the third a note.
 */
export const SwapAnythingPage = createValuePage({
  title: 'Swap anything, keep the session',
  lead: 'The bench is taken, your dumbbells are at home, or an exercise just isn’t yours. Put another one in its place and train on.',
  accent: '#F0A400',
  Hero: SwapHero,
  sections: [
    {
      title: 'Free the bench',
      body: 'These six press away from the chest as the bench press does. Say what you have, and choose one.',
      Drawing: SwapTrial,
    },
    {
      title: 'What stays, and what doesn’t',
      facts: [
        {
          icon: 'checkmark-circle-outline',
          title: 'Its place and its sets',
          line: 'The new exercise stands where the old one stood, with as many sets and repetitions, also within a superset.',
        },
        {
          icon: 'barbell-outline',
          title: 'Not its weight',
          line: 'What you press with a bar says little about two dumbbells. Weights come from what you have done with the new exercise.',
        },
        {
          icon: 'arrow-undo-outline',
          title: 'Nothing is lost',
          line: 'Your records and curves belong to each exercise. They are there when you come back to it.',
        },
      ],
    },
    {
      title: 'Where you find it',
      body: 'Open an exercise’s menu, before a workout or in the middle of it. What comes closest stands first, and behind it is the whole library.',
      note: 'Does an exercise hurt? Stop, and don’t look for one that hurts less. Have it seen to if it stays.',
    },
  ],
  closing: {
    title: 'No session has to wait',
    body: 'A workout with a push-up in it beats the one that you didn’t do.',
    action: 'Continue',
  },
});
