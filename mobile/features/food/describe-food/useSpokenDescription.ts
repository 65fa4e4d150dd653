import { spokenQuestions } from '@corvanta/shared/src/voice/food/spokenQuestions';
import { defaultMealSlotNow } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { useEffect, useRef } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { useNow } from '#/hooks/useNow';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { getT } from '#/lib/localization/chosenLanguage';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { useRegisterGptFoodBridge } from '../meal-tray/foodVoiceBridge';
import { mealQueue, useMealQueue } from '../meal-tray/mealQueue';
import { describedMeal } from './describedMeal';
import { answerSpoken, describeSpoken } from './describeSpoken';

/** Lets the voice assistant say foods into the description on screen. */
export function useSpokenDescription(isOnline: boolean) {
  const { creatorProfileId, userId } = useNutritionIdentity();
  const { reading } = useExternalStore(describedMeal);
  const now = useNow();
  const ctx = useMealQueue().ctx ?? { mealSlot: defaultMealSlotNow(now), date: null };
  const latest = useLatest({ ctx, isOnline });
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);
  useRegisterGptFoodBridge({
    ctx,
    setSlot: (mealSlot) => mealQueue.setContext({ ...ctx, mealSlot }),
    creatorProfileId,
    userId,
    questions: spokenQuestions(reading.items, getT()),
    describe: (heard, mode) =>
      describeSpoken(heard, mode, {
        ctx: () => latest.current.ctx,
        isOnline: () => latest.current.isOnline,
        isShown: () => isShown.current,
      }),
    answer: async (question, answer) => answerSpoken(question, answer, latest.current.ctx),
  });
}
