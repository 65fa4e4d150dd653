/*
 * Gives createValuePage the words and drawings of a page on multi-week programs. Both drawings
 * take their weeks from the example program, and the text beside the chart describes that same
 * table. Its first four weeks have 3, 3, 4 and 2 sessions, which is the rise and the easier week
 * that the copy speaks of, so table and text have to change together.
 */
import { createValuePage } from '../../page-kit/createValuePage';
import { ProgramArc } from './ProgramArc';
import { ProgramHero } from './ProgramHero';

/**
 * The accent is named once for the page; ProgramHero and ArcBar ask usePageAccent for theirs and
 * carry no accent of their own. Sections differ in shape: one has a drawing, one a list of facts,
 * and the last two are text with a note or a quote.
 */
export const ProgramsExplainedPage = createValuePage({
  title: 'How programs work',
  lead: 'A program answers one question for several weeks: what do I do today?',
  accent: '#FFBF00',
  Hero: ProgramHero,
  sections: [
    {
      title: 'Harder, harder, lighter',
      body: 'This example asks a little more of you for three weeks, then gives you an easier one. You grow stronger in that one, too: the work is done before, and the body catches up.',
      Drawing: ProgramArc,
    },
    {
      title: 'How you follow it',
      facts: [
        {
          icon: 'help-circle-outline',
          title: 'Find one that fits',
          line: 'A few questions about your goal, your week and your equipment leave the programs that suit you. Or look through all of them.',
        },
        {
          icon: 'play-circle-outline',
          title: 'Start the next day',
          line: 'Train shows what comes next. You don’t have to keep to the days of the week: the next workout waits for you.',
        },
        {
          icon: 'play-skip-forward-outline',
          title: 'Skip a day',
          line: 'A day that doesn’t suit you can be skipped, and the program goes on.',
        },
        {
          icon: 'exit-outline',
          title: 'Leave whenever you like',
          line: 'The workouts that you have done stay in your history.',
        },
      ],
    },
    {
      title: 'The weights follow you',
      body: 'The program says how many sets and repetitions. How heavy they are comes from what you lifted the last time: a little more when it went well, and no more than you are ready for when it didn’t.',
      note: 'Where an author has written a weight, that one stands. You can change any number before and during a set.',
    },
    {
      title: 'Or write your own',
      body: 'Write one week and have the others made from it, or paste a plan that you have as text. A coach whom you train with can hand you one as well.',
      quote: 'The best program is the one that fits into your week.',
    },
  ],
  closing: {
    title: 'One week is enough to begin',
    body: 'You find programs under Train. Nobody checks whether you finish.',
    action: 'Continue',
  },
});
