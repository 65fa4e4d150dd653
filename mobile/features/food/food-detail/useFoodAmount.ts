import { foodKey } from '@corvanta/shared/src/food/nutrition/foodKey';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { useEffect, useState } from 'react';
import { readRecentFoods } from '#/db/nutrition/recentFoods';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { type FoodAmount, lastAmount, startAmount } from './foodAmount';

/** The amount of a food that is being chosen. It opens as the food was eaten last, unless the person was quicker. */
export function useFoodAmount(food: FoodSnapshot) {
  const { userId } = useNutritionIdentity();
  const [start, setStart] = useState(() => startAmount(food));
  const [chosen, choose] = useState<FoodAmount | null>(null);
  const key = foodKey(food);
  useEffect(() => {
    let isOpen = true;
    readRecentFoods(userId).then(
      (recent) => {
        const known = recent.find((one) => one.key === key);
        if (isOpen && known) setStart(lastAmount(known.food, known.lastServing) ?? startAmount(known.food));
      },
      () => {}, // the food's own serving will do
    );
    return () => {
      isOpen = false;
    };
  }, [key, userId]);
  return { amount: chosen ?? start, choose };
}
