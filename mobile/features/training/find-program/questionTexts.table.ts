import type { SetupQuestionId } from '@corvanta/shared/src/training/find-program/findProgramFlow';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

export const QUESTION_TEXTS: Readonly<Record<SetupQuestionId, { title: Phrase; hint: Phrase }>> = {
  where: {
    title: phrase('Where do you train?'),
    hint: phrase('You only see programs that you can do there.'),
  },
  focus: {
    title: phrase('What do you want to work on?'),
    hint: phrase('Choose as many as you like.'),
  },
  around: {
    title: phrase('What is going on around you?'),
    hint: phrase('The best program is the one that fits into your week. You can skip this.'),
  },
  goals: {
    title: phrase('What are you after?'),
    hint: phrase('Choose as many as you like.'),
  },
  experience: {
    title: phrase('How long have you been training?'),
    hint: phrase('No answer is wrong. It sets where you begin.'),
  },
  gender: {
    title: phrase('What is your gender?'),
    hint: phrase('Loads and pictures follow it.'),
  },
  birthDate: {
    title: phrase('When were you born?'),
    hint: phrase('Rest takes longer with the years. You can skip this.'),
  },
};
