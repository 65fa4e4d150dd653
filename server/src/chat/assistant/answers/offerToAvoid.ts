import { nameAvoided, notYetAvoided } from '../../../food/meal-plans/noteAvoided.ts';
import type { Answer } from '../Answer.ts';
import type { Asker } from '../Asker.ts';

/** Asks whether foods belong to those that the person never eats. One press answers it. */
export function offerToAvoid(
  asker: Asker,
  foods: readonly string[],
): Required<Pick<Answer, 'text' | 'cards' | 'asks'>> {
  const { t } = asker;
  return {
    text: t('Shall I note that you never eat {foods}? Then no plan has it.', {
      foods: nameAvoided(asker, foods),
    }),
    cards: [
      {
        id: 'avoids',
        type: 'userChoice',
        questions: [
          {
            prompt: t('Add to “Never eats”?'),
            allowMultiple: false,
            options: [t('Yes, add it'), t('No, thanks')],
          },
        ],
      },
    ],
    asks: { about: 'avoids', foods: [...foods] },
  };
}

/** "I'm allergic to peanuts", said and nothing else. */
export function hearAvoided(asker: Asker, foods: readonly string[], unknown: readonly string[]): Answer {
  const { t } = asker;
  const missing = notYetAvoided(asker, foods);
  const untold =
    unknown.length > 0
      ? t('We don’t know {foods}. Please look for it in the dishes yourself.', { foods: unknown.join(', ') })
      : '';
  if (missing.length > 0) {
    const offer = offerToAvoid(asker, missing);
    return { ...offer, text: [untold, offer.text].filter(Boolean).join(' ') };
  }
  const noted =
    foods.length > 0
      ? t('I know: {foods} is among what you never eat, and no plan has it.', {
          foods: nameAvoided(asker, foods),
        })
      : '';
  return { text: [untold, noted].filter(Boolean).join(' ') };
}
