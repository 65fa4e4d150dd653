/*
 * Describes a whole page as data and hands it to createValuePage, which makes the component. Hero
 * and Drawing are given as components, not as elements, so nothing is rendered here. A section
 * always has a title here, and takes what it needs of body, facts, Drawing and quote; none of
 * these four uses them all.
 */
import { createValuePage } from '../../page-kit/createValuePage';
import { Lanes } from './Lanes';
import { PartnerHero } from './PartnerHero';
import { StatesDiagram } from './StatesDiagram';

/**
 * Called once, when the module loads, so the page stays the same component between renders; made
 * inside a render, it would be a new one each time and lose its state. The title and accent are
 * written again in peopleDemos, from which the gallery takes its row and icon colour, so change
 * them in both places.
 */
export const PartnerWorkoutsPage = createValuePage({
  title: 'Train with one person',
  lead: 'The same workout, each on your own phone, each with your own weights. Nobody has to write for two.',
  accent: '#14B8A6',
  Hero: PartnerHero,
  sections: [
    {
      title: 'Together, at your own pace',
      body: 'One of you swaps an exercise, and it changes for both. One of you needs longer rests, and takes them.',
      Drawing: Lanes,
    },
    {
      title: 'Lean your phone',
      body: 'A glance over the shoulder, without the neck: lean your phone to the side, and what your partner has logged shows in your cells. Put it upright, and it is gone.',
      facts: [
        {
          icon: 'hand-left-outline',
          title: 'Or hold their picture',
          line: 'That shows the same, where leaning isn’t for you.',
        },
        {
          icon: 'thumbs-up-outline',
          title: 'Send something across',
          line: 'Press their picture for a cheer that needs no words.',
        },
      ],
    },
    {
      title: 'How you begin',
      facts: [
        {
          icon: 'play-outline',
          title: 'Start a workout',
          line: 'Any one will do: yours, a program’s, or one that was made for today.',
        },
        {
          icon: 'qr-code-outline',
          title: 'Show the code',
          line: 'Your friend scans it, types it or opens the link, and has the same exercises.',
        },
        {
          icon: 'people-outline',
          title: 'Next time it is easier',
          line: 'Whoever has trained with you before joins without a code.',
        },
      ],
    },
    {
      title: 'When somebody drops out',
      body: 'Gyms have thick walls, and buses leave. Nothing that you have logged depends on the other.',
      Drawing: StatesDiagram,
      quote: 'It works across a town as well as across a bench.',
    },
  ],
  closing: {
    title: 'Somebody comes to mind?',
    body: 'Open a workout, and look for “Train together”. It is made for two, and works for more.',
    action: 'Continue',
  },
});
