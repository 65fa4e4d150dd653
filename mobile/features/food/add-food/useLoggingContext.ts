import type { TrayContext } from '@corvanta/shared/src/nutrition/MealLine';
import { defaultMealSlotNow } from '@corvanta/shared/src/nutrition/mealSlots';
import { snapTo5Min } from '@corvanta/shared/src/nutrition/snapTo5Min';
import { useCallback, useEffect, useState } from 'react';
import { type AddFoodRequest, onAddFoodRequested, takePendingAddFood } from '#/shell/requests/addFood';
import { mealQueue, useMealQueue } from '../meal-tray/mealQueue';

const contextNow = (now = new Date()): TrayContext => ({
  mealSlot: defaultMealSlotNow(now),
  date: null,
  loggedAt: snapTo5Min(now).toISOString(),
});

/** What is in the tray already decides, since a tray is one meal. */
const startingContext = () => {
  const { items, ctx } = mealQueue.snapshot();
  return items.length > 0 && ctx ? ctx : contextNow();
};

/** The meal that foods are being added to. Other screens ask for one with `requestAddFood`. */
export function useLoggingContext() {
  const [start] = useState(startingContext);
  // The tray's own sheet may move the meal, too, and screens on top of this one add to the same.
  const ctx = useMealQueue().ctx ?? start;
  const change = useCallback(
    (next: Partial<TrayContext>) => mealQueue.setContext({ ...(mealQueue.snapshot().ctx ?? start), ...next }),
    [start],
  );

  useEffect(() => {
    const serve = ({ mealSlot, date }: AddFoodRequest) =>
      change({ date, loggedAt: snapTo5Min(new Date()).toISOString(), ...(mealSlot && { mealSlot }) });
    mealQueue.setContext(start);
    const waiting = takePendingAddFood();
    if (waiting) serve(waiting);
    const stopServing = onAddFoodRequested(serve);
    return () => {
      stopServing();
      mealQueue.forgetContext();
    };
  }, [change, start]);
  return { ctx, change };
}
