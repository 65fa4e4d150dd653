import { randomUUID } from 'node:crypto';
import { readAvoidedFoods, toOfferedFood } from '@corvanta/shared/src/diets/readAvoidedFoods';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import {
  getProfileAvoidanceLabels,
  mergeMealAvoidanceProfile,
} from '@corvanta/shared/src/nutrition/dietaryAnswers';
import type { Answer } from '../Answer.ts';
import type { Asker } from '../Asker.ts';

const profileOf = ({ rows, userId }: Asker) =>
  rows.readAll(userId, 'dietary_profiles').find(({ isActive }) => isActive);

const labelsOf = (asker: Asker) => {
  const { avoidFoods, avoidAllergens } = profileOf(asker) ?? {};
  return getProfileAvoidanceLabels(avoidFoods, avoidAllergens);
};

/** What people have said that they don't eat, without what their profile says already. */
export function notYetAvoided(asker: Asker, foods: readonly string[]): string[] {
  const known = new Set(
    labelsOf(asker)
      .flatMap(readAvoidedFoods)
      .map(({ label }) => toOfferedFood(label)),
  );
  return [...new Set(foods.map(toOfferedFood))].filter((food) => !known.has(food));
}

const nameAll = ({ t, language }: Asker, foods: readonly string[]) =>
  new Intl.ListFormat(language).format(foods.map((food) => t(phraseFromData(food)).toLowerCase()));

/** Asks whether foods belong to those that the person never eats. One press answers it. */
export function offerToAvoid(asker: Asker, foods: readonly string[]): Required<Omit<Answer, 'answerCard'>> {
  const { t } = asker;
  return {
    text: t('Shall I note that you never eat {foods}? Then no plan has it.', {
      foods: nameAll(asker, foods),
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
          foods: nameAll(asker, foods),
        })
      : '';
  return { text: [untold, noted].filter(Boolean).join(' ') };
}

/** Adds foods to what the person never eats, beside what stands there. */
export function noteAvoided(asker: Asker, foods: readonly string[]): Answer {
  const { t, rows, userId } = asker;
  const profile = profileOf(asker);
  const labels = labelsOf(asker);
  const dietaryProfileId = profile?.dietaryProfileId ?? randomUUID();
  const changed = {
    strictness: 'WARN',
    diets: [],
    ...profile,
    dietaryProfileId,
    isActive: true,
    ...mergeMealAvoidanceProfile({
      existingAvoidFoods: profile?.avoidFoods ?? [],
      existingAvoidAllergens: profile?.avoidAllergens ?? [],
      initialLabels: labels,
      selectedLabels: [...labels, ...foods],
    }),
  };
  rows.put(userId, 'dietary_profiles', dietaryProfileId, JSON.stringify(changed));
  return {
    text: t('Noted: no plan has {foods} from now on. You can change it under “Diet and foods to avoid”.', {
      foods: nameAll(asker, foods),
    }),
  };
}
