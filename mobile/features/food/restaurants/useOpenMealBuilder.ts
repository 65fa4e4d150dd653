import type { BuildSelection } from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import { haptics } from '#/lib/haptics/haptics';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { mealQueue } from '../meal-tray/mealQueue';

interface Dish {
  builderUrl: string;
  itemName: string;
  brandName: string;
  initialSelections?: BuildSelection[] | undefined;
}

/** Opens a dish to be put together, for the meal that is being gathered. */
export function useOpenMealBuilder() {
  const navigation = useRootStackNavigation();
  return ({ builderUrl, itemName, brandName, initialSelections }: Dish) => {
    haptics.selection();
    const { mealSlot, date, loggedAt } = mealQueue.snapshot().ctx ?? {};
    const dish = { builderUrl, itemName, brandName, initialSelections };
    navigation.navigate('NutritionMealBuilder', { ...dish, mealSlot, date, loggedAt });
  };
}
