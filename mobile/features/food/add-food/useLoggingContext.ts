import type { TrayContext } from '@corvanta/shared/src/nutrition/MealLine';
import { defaultMealSlotNow } from '@corvanta/shared/src/nutrition/mealSlots';
import { snapTo5Min } from '@corvanta/shared/src/nutrition/snapTo5Min';
import { useCallback, useEffect, useState } from 'react';
import { type AddFoodRequest, onAddFoodRequested, takePendingAddFood } from '#/shell/requests/addFood';
import { mealQueue } from '../meal-tray/mealQueue';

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
  const [ctx, setCtx] = useState(startingContext);
  const change = useCallback((next: Partial<TrayContext>) => setCtx((now) => ({ ...now, ...next })), []);

  useEffect(() => {
    const serve = ({ mealSlot, date }: AddFoodRequest) =>
      change({ date, loggedAt: snapTo5Min(new Date()).toISOString(), ...(mealSlot && { mealSlot }) });
    const waiting = takePendingAddFood();
    if (waiting) serve(waiting);
    return onAddFoodRequested(serve);
  }, [change]);

  // Screens on top of this one add to the same meal.
  useEffect(() => mealQueue.setContext(ctx), [ctx]);
  return { ctx, change };
}
