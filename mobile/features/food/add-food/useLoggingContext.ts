import type { TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { defaultMealSlotNow } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { snapTo5Min } from '@corvanta/shared/src/food/nutrition/snapTo5Min';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useCallback, useEffect, useState } from 'react';
import { type AddFoodRequest, onAddFoodRequested, takePendingAddFood } from '#/shell/requests/addFood';
import { useLatest } from '#/hooks/useLatest';
import { mealQueue, useMealQueue } from '../meal-tray/mealQueue';
import { trayMeal } from '../meal-tray/trayMeal';
import { useLogMeal } from '../meal-tray/useLogMeal';

const contextNow = (now = new Date()): TrayContext => ({
  mealSlot: defaultMealSlotNow(now),
  date: null,
  loggedAt: snapTo5Min(now).toISOString(),
});

/** What is in the tray already decides, since a tray is one meal. */
const startingContext = () => {
  const { ctx } = mealQueue.snapshot();
  return ctx && !mealQueue.isEmpty() ? ctx : contextNow();
};

/** What waits in the tray belongs to another day or meal, such as yesterday's dinner. */
function isForAnotherMeal({ mealSlot, date }: AddFoodRequest) {
  if (mealQueue.isEmpty()) return false;
  const waiting = trayMeal(mealQueue.snapshot().ctx, new Date());
  return toLocalYmd(waiting.date) !== date || (mealSlot !== undefined && mealSlot !== waiting.mealSlot);
}

/** The meal that foods are being added to. Other screens ask for one with `requestAddFood`. */
export function useLoggingContext() {
  const [start] = useState(startingContext);
  // The tray's own sheet may move the meal, too, and screens on top of this one add to the same.
  const ctx = useMealQueue().ctx ?? start;
  const change = useCallback(
    (next: Partial<TrayContext>) => mealQueue.setContext({ ...(mealQueue.snapshot().ctx ?? start), ...next }),
    [start],
  );

  const logMeal = useLatest(useLogMeal());
  useEffect(() => {
    const serve = async (request: AddFoodRequest) => {
      if (isForAnotherMeal(request)) {
        if (!(await logMeal.current())) return;
        mealQueue.beginMeal(contextNow());
      }
      const { mealSlot, date } = request;
      change({ date, loggedAt: snapTo5Min(new Date()).toISOString(), ...(mealSlot && { mealSlot }) });
    };
    mealQueue.setContext(start);
    const waiting = takePendingAddFood();
    if (waiting) void serve(waiting);
    const stopServing = onAddFoodRequested((request) => void serve(request));
    return () => {
      stopServing();
      mealQueue.forgetContext();
    };
  }, [change, logMeal, start]);
  return { ctx, change };
}
