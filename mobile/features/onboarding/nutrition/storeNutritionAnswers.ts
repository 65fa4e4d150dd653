import {
  mergeMealAvoidanceProfile,
  mergeMealDietProfile,
} from '@corvanta/shared/src/nutrition/dietaryAnswers';
import { eatingWindowOf } from '@corvanta/shared/src/nutrition/fastingPlans';
import { readFastingConfig } from '@corvanta/shared/src/nutrition/fasting';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { readLocalActiveDietaryProfile, readLocalActiveTarget } from '#/db/nutrition/nutritionTables';
import { ensureNutritionRestored } from '#/features/food/diary/nutritionRestore';
import { writeMealPlannerDefaults } from '#/features/food/dietary-profile/mealPlannerDefaults';
import { saveDietaryProfile } from '#/features/food/dietary-profile/saveDietaryProfile';
import { saveFastingConfig } from '#/features/food/targets/nutritionTargetApi';
import { chooseFastingReminder } from '#/features/notifications/reminders/chooseFastingReminder';
import { createUuidV4 } from '#/lib/ids/recordIds';
import type { NutritionAnswers } from './nutritionAnswers';
import { dropNutritionOnboardingDraft, type NutritionDraft } from './nutritionDraft';

/**
 * Stores everything but the target. Rejects when the server can't be reached; called again, it stores the same once
 * more. The draft goes last, so that nothing has to be answered twice.
 */
export async function storeNutritionAnswers(userId: string | null, { answers, before }: NutritionDraft) {
  await storeEatingWindow(answers);
  await storeDiet(answers, before);
  const { mealsPerDay, eatPlaces } = answers;
  await writeMealPlannerDefaults(userId, { mealsPerDay, eatPlaces });
  await dropNutritionOnboardingDraft(userId);
}

/** The minute of the last meal of the plan. */
export const planEndOf = ({ planEatEndMinutes, eatEndHour, eatEndMin }: NutritionAnswers) =>
  planEatEndMinutes ?? eatEndHour * 60 + eatEndMin;

async function storeEatingWindow(answers: NutritionAnswers) {
  const { wantsFasting, fastingPlan, fastingNotify } = answers;
  if (wantsFasting) {
    await saveFastingConfig({ enabled: true, ...eatingWindowOf(fastingPlan, planEndOf(answers)) });
    // The phone may ask for permission, and people may take their time to answer.
    void chooseFastingReminder(fastingNotify).catch(() => {});
    return;
  }
  const present = readFastingConfig(await readLocalActiveTarget());
  if (wantsFasting === false && present?.enabled) await saveFastingConfig({ ...present, enabled: false });
}

async function storeDiet(answers: NutritionAnswers, before: NutritionDraft['before']) {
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
