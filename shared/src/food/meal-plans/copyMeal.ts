/*
 * Copies meals and options under fresh ids, down to the items. In a copied meal, items is the same
 * array as that of its selected option.
 */
import type { MealPlanMeal, MealPlanOption } from './MealPlanDocument.ts';
import { newMealPlanId } from './newMealPlanId.ts';

export const copyOption = (option: MealPlanOption): MealPlanOption => ({
  ...option,
  id: newMealPlanId(),
  items: option.items.map((item) => ({ ...item, id: newMealPlanId() })),
});

/** The same food under new ids, not eaten yet. */
export function copyMeal(meal: MealPlanMeal, order = meal.order): MealPlanMeal {
  const options = meal.options.map(copyOption);
  // The ids are new, so the selection carries over by position; -1 for no match becomes 0.
  const place = Math.max(
    0,
    meal.options.findIndex(({ id }) => id === meal.selectedOptionId),
  );
  const selected = options[place];
  return {
    ...meal,
    id: newMealPlanId(),
    order,
    options,
    selectedOptionId: selected?.id ?? '',
    items: selected?.items ?? [],
    logged: null,
  };
}
