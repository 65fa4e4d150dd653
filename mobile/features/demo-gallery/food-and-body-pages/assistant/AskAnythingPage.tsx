import { CHAT_ACCENT } from '#/features/chat/conversation/useChatLook';
import { createValuePage } from '../../page-kit/createValuePage';
import { MealSample, TrainingSample } from './ChatSamples';
import { SheetStage } from './SheetStage';
import { ZivHero } from './ZivHero';

export const AskAnythingPage = createValuePage({
  title: 'Ask mid-session',
  lead: 'Your hands are full, your glasses are in the locker, and the set is done. Tell Ziv.',
  accent: CHAT_ACCENT,
  Hero: () => <ZivHero question="How has my training been?" />,
  sections: [
    {
      title: 'Say it, and it is logged',
      body: 'Speak as you would to a friend who writes along. “Same again” works, and so does “Got nine”.',
      Drawing: SheetStage,
      note: 'Each change shows what was understood, and can be taken back. The simple sentences work without a connection, too.',
    },
    {
      title: 'Ask what comes next',
      body: 'In the chat, Ziv knows your program, the workout that was made for today, and what your friends did.',
      Drawing: TrainingSample,
    },
    {
      title: 'Write it down in a sentence',
      body: 'Meals, water, your weight, ten pages read: one line is enough.',
      Drawing: MealSample,
    },
    {
      title: 'What Ziv can’t do',
      facts: [
        {
          icon: 'book-outline',
          title: 'It answers from what you log',
          line: 'Your workouts, your food, your goals. Where you have logged nothing, it has nothing to say.',
        },
        {
          icon: 'medkit-outline',
          title: 'It is no doctor and no coach',
          line: 'It gives no advice about pain, illness or medicine. Ask somebody who can look at you.',
        },
      ],
    },
  ],
  closing: {
    title: 'Begin with hello',
    body: 'You find Ziv among your chats, and the microphone where you log.',
    action: 'Continue',
  },
});
