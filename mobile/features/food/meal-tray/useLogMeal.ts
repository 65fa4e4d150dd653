import { mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { useCallback } from 'react';
import { toast } from '#/components/toast/toast';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { commitMealQueue, isAnythingStaged } from './commitMealQueue';
import { mealQueue } from './mealQueue';
import { trayMeal } from './trayMeal';

/** Logs the tray, and says so. Resolves to false when the device refused. */
export function useLogMeal(): () => Promise<boolean> {
  const { t } = useLocalization();
  const { creatorProfileId, userId } = useNutritionIdentity();
  return useCallback(async () => {
    if (!isAnythingStaged()) return true;
    const { mealSlot } = trayMeal(mealQueue.snapshot().ctx, new Date());
    try {
      await commitMealQueue(creatorProfileId, userId);
    } catch (error) {
      reportUnexpected(error);
      console.warn('[MealTray] The meal could not be logged:', error);
      haptics.error();
      toast.error(t('Not logged yet'), t('Your foods wait in the meal tray. Please try again.'));
      return false;
    }
    haptics.success();
    toast.success(t('{meal} logged', { meal: t(mealSlotLabel(mealSlot)) }));
    return true;
  }, [creatorProfileId, t, userId]);
}
