import { eatingWindowOf } from '@corvanta/shared/src/food/nutrition/fasting/fastingPlans';
import { readFastingConfig } from '@corvanta/shared/src/food/nutrition/fasting/fasting';
import { readLocalActiveTarget } from '#/db/nutrition/nutritionTables';
import { writeMealPlannerDefaults } from '#/features/food/dietary-profile/mealPlannerDefaults';
import { saveFastingConfig } from '#/features/food/targets/nutritionTargetApi';
import { chooseFastingReminder } from '#/features/notifications/reminders/chooseFastingReminder';
import type { NutritionAnswers } from './nutritionAnswers';
import { dropNutritionOnboardingDraft, type NutritionDraft } from './nutritionDraft';
import { storeDiet } from './storeDiet';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/**
 * Stores all answers. Resolves to false when the target isn't saved, and rejects when anything else isn't; called again,
 * it stores the same once more. The target comes last, because the diary offers the questions until there is one, and
 * then the draft goes.
 */
export async function storeNutritionAnswers(
  userId: string | null,
  { answers, before }: NutritionDraft,
  saveTarget: () => Promise<boolean | undefined>,
): Promise<boolean> {
  await storeEatingWindow(answers);
  await storeDiet(answers, before);
  const { mealsPerDay, eatPlaces } = answers;
  await writeMealPlannerDefaults(userId, { mealsPerDay, eatPlaces });
  if (!(await saveTarget())) return false;
  await dropNutritionOnboardingDraft(userId);
  return true;
}

/** The minute of the last meal of the plan. */
export const planEndOf = ({ planEatEndMinutes, eatEndHour, eatEndMin }: NutritionAnswers) =>
  planEatEndMinutes ?? eatEndHour * 60 + eatEndMin;

async function storeEatingWindow(answers: NutritionAnswers) {
  const { wantsFasting, fastingPlan, fastingNotify } = answers;
  if (wantsFasting) {
    await saveFastingConfig({ enabled: true, ...eatingWindowOf(fastingPlan, planEndOf(answers)) });
    // The phone may ask for permission, and people may take their time to answer.
    void chooseFastingReminder(fastingNotify).catch(reportUnexpected);
    return;
  }
  const present = readFastingConfig(await readLocalActiveTarget());
  if (wantsFasting === false && present?.enabled) await saveFastingConfig({ ...present, enabled: false });
}
