/*
 * Gives createValuePage the text of a page on made workouts, with a live trial in its first
 * section. Several sentences point at what ViradTrial shows, so a change to its controls or rows
 * can make them untrue.
 */
import { createValuePage } from '../../page-kit/createValuePage';
import { ViradHero } from './ViradHero';
import { ViradTrial } from './ViradTrial';

/**
 * "Five minutes more" is one step of TIME, and "leave the gym" fits a trial that starts on the
 * gym. "The first three lines" are the rows for the pool, the equipment and the focus; the fourth
 * is the session, to which the remark about one exercise more belongs. Reordering the rows would
 * break that note.
 */
export const ViradExplainedPage = createValuePage({
  title: 'How the Virad works',
  lead: 'You say how much time you have, where you are and what you are after. Virad makes a workout of it: on your phone, and without a connection.',
  accent: '#FFBF00',
  Hero: ViradHero,
  sections: [
    {
      title: 'Try it',
      body: 'Give it five minutes more, or leave the gym. Nothing that you choose here changes your own settings.',
      Drawing: ViradTrial,
      note: 'The numbers of the first three lines are rounded. Where some time is left over, Virad adds what still fits, so that your workout may have an exercise more than this.',
    },
    {
      title: 'What it looks at',
      facts: [
        {
          icon: 'battery-charging-outline',
          title: 'What is rested',
          line: 'Muscles that worked hard lately wait. “Rested” leaves the choice to Virad altogether.',
        },
        {
          icon: 'trending-up-outline',
          title: 'What you have lifted',
          line: 'Weights come from your own sets. Where you have none yet, it begins carefully, from your body and your experience.',
        },
        {
          icon: 'list-outline',
          title: 'What should come first',
          line: 'Large lifts stand at the beginning, while you are fresh. Smaller ones follow.',
        },
      ],
    },
    {
      title: 'It is a proposal',
      body: 'Look through it before you start. Swap an exercise, move it, take it out, or have another workout made. In the middle of a session, what is left can be made anew as well.',
      quote: 'Nothing counts as done before you have done it.',
      note: 'Virad doesn’t leave out exercises because of an injury that you have noted. Look at each one yourself, and swap what doesn’t suit you.',
    },
  ],
  closing: {
    title: 'A workout is waiting',
    body: 'Under Train, one is ready for you each day. “Change” takes you to the choices.',
    action: 'Continue',
  },
});
