/*
 * Holds the text and settings of a page about where the user's data is kept, who sees it and how
 * it is deleted. The page factory gets them once, when the module loads. Three components fill the
 * places that words can't: the hero with its lines, the panel that explains them, and the switches
 * to try.
 */
import { createValuePage } from '../../page-kit/createValuePage';
import { ControlsPanel } from './ControlsPanel';
import { DataPlaces } from './DataPlaces';
import { HeroBoundary } from './HeroBoundary';

/**
 * The order of sections matters: the first one explains the lines of the hero, so it has to come
 * right after it. The note under the switches holds because their panel keeps its state to itself.
 * What is said about sharing, permissions and deletion is fixed text, so a change in how the app
 * behaves has to be carried over here by hand. The accent is written out again in the gallery
 * entry for this page, and the two need the same value to match.
 */
export const YourDataPage = createValuePage({
  title: 'Your data',
  lead: 'What you record here is about your body. So you should know where it lies, who sees it, and how you get rid of it.',
  accent: '#14B8A6',
  Hero: HeroBoundary,
  // Its lines are white in light themes, too.
  heroGround: '#0C1F24',
  sections: [
    {
      title: 'Where it lies',
      Drawing: DataPlaces,
      note: 'Those who look after the app also see on which devices you signed in, and from which network address. That goes with your account.',
    },
    {
      title: 'Who sees it',
      facts: [
        {
          icon: 'lock-closed-outline',
          title: 'Nobody, at first',
          line: 'Your food, weight, goals and body pictures are seen by nobody, unless you share them.',
        },
        {
          icon: 'people-outline',
          title: 'Your squad',
          line: 'Its members see whether you trained today, and what you write there.',
        },
        {
          icon: 'clipboard-outline',
          title: 'A coach, if you have one',
          line: 'You read what they will see before you accept. It ends when you end it.',
        },
        {
          icon: 'home-outline',
          title: 'Not where you live',
          line: 'Around your privacy zones, others never see your routes.',
        },
      ],
    },
    {
      title: 'You decide as you go',
      body: 'These are like the switches that you meet in the app. Try them.',
      Drawing: ControlsPanel,
      note: 'They change this page alone. Your own settings stay as they are.',
    },
    {
      title: 'What the phone asks you',
      body: 'Position, microphone, camera and contacts are asked for when you open something that needs them: a run, the voice assistant, a barcode, finding friends. You can say no, and the rest still works.',
      facts: [
        {
          icon: 'watch-outline',
          title: 'Others who get data',
          line: 'The maker of a watch gets the workouts and routes that you send to it. A speech service, where one is set up, hears what you say to the assistant.',
        },
      ],
      quote: 'Nothing is sold, and there is no advertising.',
    },
    {
      title: 'How you get rid of it',
      body: 'Most of what you have logged can be changed or deleted where it stands. “Delete account” under Settings removes all that is yours from the device and from the server, at once.',
      note: 'What you wrote in other people’s chats stays there without your name and your pictures.',
    },
  ],
  closing: {
    title: 'The long version',
    body: 'You find the whole privacy notice under Settings. It is short, too.',
    action: 'Continue',
  },
});
