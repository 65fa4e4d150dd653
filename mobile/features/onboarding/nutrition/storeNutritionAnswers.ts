import { eatingWindowOf } from '@corvanta/shared/src/nutrition/fastingPlans';
import { readFastingConfig } from '@corvanta/shared/src/nutrition/fasting';
import { readLocalActiveTarget } from '#/db/nutrition/nutritionTables';
import { writeMealPlannerDefaults } from '#/features/food/dietary-profile/mealPlannerDefaults';
import { saveFastingConfig } from '#/features/food/targets/nutritionTargetApi';
import { chooseFastingReminder } from '#/features/notifications/reminders/chooseFastingReminder';
import type { NutritionAnswers } from './nutritionAnswers';
import { dropNutritionOnboardingDraft, type NutritionDraft } from './nutritionDraft';
import { storeDiet } from './storeDiet';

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
