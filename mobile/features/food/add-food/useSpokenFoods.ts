import { useEffect, useRef } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { isOnline } from '#/lib/connectivity/connectivity';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { useRegisterGptFoodBridge } from '../meal-tray/foodVoiceBridge';
import type { useLoggingContext } from './useLoggingContext';

const loadReader = () => import('../describe-food/describeSpoken');

/** Lets the voice assistant put foods into the tray and change them. */
export function useSpokenFoods({ ctx, change }: ReturnType<typeof useLoggingContext>) {
  const { creatorProfileId, userId } = useNutritionIdentity();
  const latest = useLatest(ctx);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);
  useRegisterGptFoodBridge({
    ctx,
    setSlot: (mealSlot) => change({ mealSlot }),
    creatorProfileId,
    userId,
    questions: [],
    describe: async (heard, mode) =>
      (await loadReader()).describeSpoken(heard, mode, {
        ctx: () => latest.current,
        isOnline,
        isShown: () => isShown.current,
      }),
    answer: async (question, answer) => (await loadReader()).answerSpoken(question, answer, latest.current),
  });
}
