import { randomUUID } from 'node:crypto';
import { readAvoidedFoods, toOfferedFood } from '@corvanta/shared/src/food/diets/readAvoidedFoods';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import {
  getProfileAvoidanceLabels,
  mergeMealAvoidanceProfile,
} from '@corvanta/shared/src/food/nutrition/dietaryAnswers';
import type { Speaker } from '../../localization/speakerFor.ts';
import type { SyncRows } from '../../sync/syncRows.ts';

/** Whose food it is about, and how they are spoken to. */
type Asker = Speaker & { rows: SyncRows; userId: string };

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

export const nameAvoided = ({ t, language }: Asker, foods: readonly string[]) =>
  new Intl.ListFormat(language).format(foods.map((food) => t(phraseFromData(food)).toLowerCase()));

/** Adds foods to what the person never eats, beside what stands there. */
export function noteAvoided(asker: Asker, foods: readonly string[]): { text: string } {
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
      foods: nameAvoided(asker, foods),
    }),
  };
}
