import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { CoachingFormKind } from './coachingForms.ts';

interface ReadyQuestion {
  kind: CoachingFormKind;
  label: Phrase;
  helpText?: Phrase;
  required?: boolean;
  options?: readonly Phrase[];
}

export interface ReadyForm {
  name: Phrase;
  description: Phrase;
  isOnboarding?: boolean;
  questions: readonly ReadyQuestion[];
}

/** Questionnaires to begin with. Coaches make them their own. */
export const READY_FORMS: readonly ReadyForm[] = [
  {
    name: phrase('First talk'),
    description: phrase('What to know before the first plan.'),
    isOnboarding: true,
    questions: [
      { kind: 'PARAGRAPH', label: phrase('Take ten minutes. There are no wrong answers.') },
      { kind: 'TEXT', label: phrase('What should be different in three months?'), required: true },
      {
        kind: 'SINGLE_CHOICE',
        label: phrase('How many days a week can you train?'),
        required: true,
        options: [phrase('Two'), phrase('Three'), phrase('Four'), phrase('Five or more')],
      },
      {
        kind: 'MULTIPLE_CHOICE',
        label: phrase('Where do you train?'),
        options: [phrase('In a gym'), phrase('At home'), phrase('Outside')],
      },
      {
        kind: 'TEXT',
        label: phrase('Does anything hurt, or did it use to?'),
        helpText: phrase('Old injuries count, too.'),
      },
      { kind: 'TEXT', label: phrase('What did you try before, and why did it end?') },
    ],
  },
  {
    name: phrase('Weekly look back'),
    description: phrase('Two minutes every Sunday.'),
    questions: [
      { kind: 'RATING', label: phrase('How was your week?'), required: true },
      { kind: 'RATING', label: phrase('How well did you sleep?') },
      { kind: 'RATING', label: phrase('How hungry were you?') },
      { kind: 'TEXT', label: phrase('What are you proud of?') },
      { kind: 'TEXT', label: phrase('What got in the way?') },
    ],
  },
  {
    name: phrase('After an injury'),
    description: phrase('Before somebody trains again.'),
    questions: [
      { kind: 'TEXT', label: phrase('What happened, and when?'), required: true },
      {
        kind: 'SINGLE_CHOICE',
        label: phrase('Has a doctor or physiotherapist said that you may train?'),
        required: true,
        options: [phrase('Yes'), phrase('Yes, with limits'), phrase('Not yet')],
      },
      {
        kind: 'RATING',
        label: phrase('How much does it hurt when you move?'),
        helpText: phrase('1 is hardly, 10 is as bad as it gets.'),
      },
      { kind: 'TEXT', label: phrase('Which movements do you avoid?') },
    ],
  },
];
