import { CHAT_ACCENT } from '#/features/chat/conversation/useChatLook';
import { createValuePage } from '../../page-kit/createValuePage';
import { IdeaTrial } from './IdeaTrial';
import { ZivHero } from './ZivHero';

export const GeneratedForYouPage = createValuePage({
  title: 'Generated for you',
  lead: 'You know what you want, and not what it is called. Say it in your own words, and have a plan made of it.',
  accent: CHAT_ACCENT,
  Hero: () => <ZivHero question="Thirty minutes, only dumbbells" />,
  sections: [
    {
      title: 'From a sentence to a plan',
      body: 'Three wishes, as people write them. Choose one, and read along.',
      Drawing: IdeaTrial,
      note: 'These are examples. Nothing is made while you read.',
    },
    {
      title: 'What can be made',
      facts: [
        {
          icon: 'barbell-outline',
          title: 'Workouts',
          line: 'Describe one, or paste a plan that you have as text. You see it before it starts.',
        },
        {
          icon: 'restaurant-outline',
          title: 'Meal plans and recipes',
          line: 'After your calories, your diet and the time that you have for cooking.',
        },
        {
          icon: 'map-outline',
          title: 'Routes',
          line: 'Tell Ziv how far you want to go, and get a way near you.',
        },
        {
          icon: 'walk-outline',
          title: 'Running plans',
          line: 'They begin with the running that is comfortable for you now.',
        },
      ],
    },
    {
      title: 'How it goes',
      facts: [
        {
          icon: 'create-outline',
          title: 'You write',
          line: 'One sentence is enough. What you leave out comes from your profile.',
        },
        {
          icon: 'eye-outline',
          title: 'You look',
          line: 'Nothing begins by itself. Change what doesn’t suit you, or have another one made.',
        },
        {
          icon: 'play-outline',
          title: 'You begin',
          line: 'It stands where all your plans stand, and can be changed at any time.',
        },
      ],
    },
    {
      title: 'Look before you leap',
      body: 'A plan is made from words and rules. It doesn’t know how your knee feels today. If you are ill, pregnant or in pain, ask a doctor first.',
      quote: 'You know yourself better than any plan does.',
    },
  ],
  closing: {
    title: 'What would you like?',
    body: 'Say it as if nobody was listening. You can always throw it away.',
    action: 'Continue',
  },
});
