import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { Answer } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import { rankSubjects, type Subject, toTopic } from '../understand/readSubject.ts';

/** What somebody can say instead. The assistant understands each of these. */
const WISHES: Partial<Record<Subject, Phrase>> = {
  workout: phrase('Make me a workout'),
  training: phrase('What should I train today?'),
  mealPlan: phrase('Plan my meals'),
  dish: phrase('What should I have for dinner?'),
  food: phrase('I want to log a meal.'),
  foodGoal: phrase('How many calories should I eat?'),
  route: phrase('Help me build a route near me.'),
};
const OF_RECORDS = phrase('How has my training been going lately?');

const OFFERED = 3;

/** Twice nothing was understood: the three things that the assistant can do that come closest. */
export function offerClosest({ t }: Asker, text: string): Answer {
  const ranked = rankSubjects(text).flatMap((subject) =>
    toTopic(subject) ? OF_RECORDS : (WISHES[subject] ?? []),
  );
  const wishes = [...new Set([...ranked, ...Object.values(WISHES)])].slice(0, OFFERED).map((wish) => t(wish));
  return {
    text: t('I still don’t get it, sorry. These come closest to it:'),
    ...offerWishes(t('What shall I do?'), wishes),
  };
}

/** A press says one of them, and so does "the first one". `id` tells the app what the card is. */
export const offerWishes = (prompt: string, wishes: string[], id = 'closest'): Omit<Answer, 'text'> => ({
  cards: [{ id, type: 'userChoice', questions: [{ prompt, allowMultiple: false, options: wishes }] }],
  asks: { about: 'wish', wishes },
});
