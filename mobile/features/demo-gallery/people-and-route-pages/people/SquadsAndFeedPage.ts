/*
 * Describes the page on squads and the feed as one object, from which createValuePage makes the
 * component. SquadBoard and FeedTabsMock, the drawings of the first two sections, answer to
 * presses and keep their own state, so nothing is passed to them here. The third section has only
 * facts and a quote.
 */
import { createValuePage } from '../../page-kit/createValuePage';
import { FeedTabsMock } from './FeedTabsMock';
import { SquadBoard } from './SquadBoard';
import { SquadHero } from './SquadHero';

/**
 * Runs once, on import. The title and accent stand again in the entry of peopleDemos, which the
 * gallery's list reads, so keep the two alike. Within a section the order of the fields means
 * nothing to the object, but the sections and facts are arrays, and their order is part of the
 * data.
 */
export const SquadsAndFeedPage = createValuePage({
  title: 'Better with people',
  lead: 'Nobody has to cheer you on. But it is harder to stay at home when somebody asks where you were.',
  accent: '#EC4899',
  Hero: SquadHero,
  sections: [
    {
      title: 'A squad',
      body: 'A few people who want to keep at it together: friends, colleagues, the Sunday group. You see who has trained today, the best photo, and what everybody says.',
      Drawing: SquadBoard,
      note: 'The board counts XP, from steps and from lifting. Each day earns only so much, so nobody wins by not sleeping.',
    },
    {
      title: 'The feed',
      body: 'What your friends do, or what everybody shares. Your squad has a place of its own.',
      Drawing: FeedTabsMock,
      facts: [
        {
          icon: 'hand-right-outline',
          title: 'A high five',
          line: 'One press says “seen, and well done”. It needs no answer.',
        },
        {
          icon: 'eye-off-outline',
          title: 'Only what you show',
          line: 'A workout or run stands in the feed only if you let it. Your food and your weight never do by themselves.',
        },
      ],
    },
    {
      title: 'How a squad begins',
      facts: [
        {
          icon: 'add-circle-outline',
          title: 'Make one',
          line: 'Give it a name, and send a link or show a code to be scanned.',
        },
        {
          icon: 'chatbubbles-outline',
          title: 'Say hello',
          line: 'Its chat, posts and board are for members alone.',
        },
        { icon: 'exit-outline', title: 'Leave when you like', line: 'Your workouts stay yours.' },
      ],
      quote: 'Three people are enough.',
    },
  ],
  closing: {
    title: 'Ask one friend',
    body: 'You find both under Squads. Training alone works as well.',
    action: 'Continue',
  },
});
