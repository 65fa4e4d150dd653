/*
 * Puts together the page that presents the exercise library, and hands its texts and drawings to
 * createValuePage. LibraryHero and ExerciseSample both show the bench press, first with its
 * muscles drawn on a body and then with its steps. EquipmentShelf illustrates the section on
 * equipment; the remaining sections make do with words.
 */
import { createValuePage } from '../../page-kit/createValuePage';
import { EquipmentShelf } from './EquipmentShelf';
import { ExerciseSample } from './ExerciseSample';
import { LibraryHero } from './LibraryHero';

/**
 * The figures, such as more than 600 exercises and more than 200 without equipment, are typed in
 * and not counted from the library, so they have to be checked by hand when it changes. "What it
 * is for" has no drawing of its own: the body that it describes is the kind of diagram that the
 * hero shows.
 */
export const LibraryTourPage = createValuePage({
  title: 'Every exercise, explained',
  lead: 'More than 600 exercises, from the first wall push-up to the snatch. You never have to guess how one is done, or what it is for.',
  accent: '#F0A400',
  Hero: LibraryHero,
  sections: [
    {
      title: 'How it is done',
      body: 'Three short sentences, in the order in which you need them. For more than half of them, a drawn figure shows the movement as well.',
      Drawing: ExerciseSample,
    },
    {
      title: 'What it is for',
      body: 'A body from the front and from behind has the muscles that do the work in strong colour, and those that help in a paler one. The same figure shows what your own training has reached.',
    },
    {
      title: 'What you need for it',
      body: 'Each exercise names its equipment. Tell the app what you have, and it offers what you can do with it. More than 200 exercises need nothing at all.',
      Drawing: EquipmentShelf,
    },
    {
      title: 'How you find it',
      facts: [
        {
          icon: 'search-outline',
          title: 'By whatever you call it',
          line: 'Many exercises have several names, and a slip of the finger is forgiven.',
        },
        {
          icon: 'options-outline',
          title: 'By muscle or equipment',
          line: 'Choose a part of the body, and what can train it is there.',
        },
        {
          icon: 'heart-outline',
          title: 'In lists of your own',
          line: 'Keep the ones that you like together. What you did lately comes first anyway.',
        },
        {
          icon: 'add-circle-outline',
          title: 'Or make it yourself',
          line: 'An exercise of your own counts like all others.',
        },
      ],
      note: 'The library is on your device, so it opens in a cellar gym without a signal.',
    },
  ],
  closing: {
    title: 'Begin with one that you know',
    body: 'Open it, and look at the related exercises at the end of its page.',
    action: 'Continue',
  },
});
