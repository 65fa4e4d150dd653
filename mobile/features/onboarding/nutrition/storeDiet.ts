import {
  mergeMealAvoidanceProfile,
  mergeMealDietProfile,
} from '@corvanta/shared/src/nutrition/dietaryAnswers';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { readLocalActiveDietaryProfile } from '#/db/nutrition/nutritionTables';
import { ensureNutritionRestored } from '#/features/food/diary/nutritionRestore';
import { saveDietaryProfile } from '#/features/food/dietary-profile/saveDietaryProfile';
import { createUuidV4 } from '#/lib/ids/recordIds';
import type { NutritionAnswers } from './nutritionAnswers';
import type { NutritionDraft } from './nutritionDraft';

/** Brings the chosen diet and foods into the person's profile, beside what they set elsewhere. */
export async function storeDiet(
  answers: Pick<NutritionAnswers, 'diet' | 'avoidances' | 'customAvoidances'>,
  before: NutritionDraft['before'],
) {
  // A new device may not know yet what the person can't eat.
  await ensureNutritionRestored(toLocalYmd());
  const profile = await readLocalActiveDietaryProfile();
  await saveDietaryProfile('me', {
    dietaryProfileId: profile?.dietaryProfileId ?? createUuidV4(),
    isActive: true,
    ...(!profile && { strictness: 'WARN' }),
    diets: mergeMealDietProfile(profile?.diets ?? [], answers.diet, answers.diet !== before.diet || !profile),
    ...mergeMealAvoidanceProfile({
      existingAvoidFoods: profile?.avoidFoods ?? [],
      existingAvoidAllergens: profile?.avoidAllergens ?? [],
      initialLabels: before.avoidances,
      selectedLabels: [...answers.avoidances, ...answers.customAvoidances],
    }),
  });
}
