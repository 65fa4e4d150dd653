import { copyOption } from './copyMeal.ts';
import { MAX_OPTIONS_PER_MEAL } from './limits.ts';
import type { MealPlanDocument, MealPlanMeal, MealPlanOption } from './MealPlanDocument.ts';
import { emptyOption } from './parts/parseDays.ts';
import { collectGarbage, settleOptions, updateMeal } from './planChanges.ts';

const select = (meal: MealPlanMeal, optionId: string | undefined) =>
  optionId !== meal.selectedOptionId && meal.options.some(({ id }) => id === optionId)
    ? settleOptions(meal, meal.options, optionId)
    : meal;

export const selectOption = (plan: MealPlanDocument, mealId: string, optionId: string) =>
  updateMeal(plan, mealId, (meal) => select(meal, optionId));

export const addOption = (plan: MealPlanDocument, mealId: string, label?: string) =>
  updateMeal(plan, mealId, (meal) => {
    if (meal.options.length >= MAX_OPTIONS_PER_MEAL) return meal;
    const option = emptyOption(label?.trim() || null);
    return settleOptions(meal, [...meal.options, option], option.id);
  });

export const duplicateOption = (plan: MealPlanDocument, mealId: string, optionId: string) =>
  updateMeal(plan, mealId, (meal) => {
    const place = placeOf(meal, optionId);
    const option = meal.options[place];
    if (!option || meal.options.length >= MAX_OPTIONS_PER_MEAL) return meal;
    const copy = copyOption({ ...option, label: option.label && `${option.label} (copy)` });
    return settleOptions(meal, meal.options.toSpliced(place + 1, 0, copy), copy.id);
  });

/** The only option of a meal stays, empty. */
export const removeOption = (plan: MealPlanDocument, mealId: string, optionId: string) =>
  collected(plan, mealId, (meal) => {
    const place = placeOf(meal, optionId);
    if (place < 0) return meal;
    if (meal.options.length === 1)
      return settleOptions(meal, [{ ...meal.options[0], items: [] } as MealPlanOption]);
    const rest = meal.options.toSpliced(place, 1);
    const next = rest[place] ?? rest.at(-1);
    return settleOptions(meal, rest, optionId === meal.selectedOptionId ? next?.id : undefined);
  });

export const patchOption = (
  plan: MealPlanDocument,
  mealId: string,
  optionId: string,
  patch: Partial<MealPlanOption>,
) =>
  updateMeal(plan, mealId, (meal) =>
    placeOf(meal, optionId) < 0
      ? meal
      : settleOptions(
          meal,
          meal.options.map((option) => (option.id === optionId ? { ...option, ...patch } : option)),
        ),
  );

const placeOf = ({ options }: MealPlanMeal, optionId: string) =>
  options.findIndex(({ id }) => id === optionId);

/** For changes that may take food out of the plan. */
export function collected(
  plan: MealPlanDocument,
  mealId: string,
  change: (meal: MealPlanMeal) => MealPlanMeal,
): MealPlanDocument {
  const changed = updateMeal(plan, mealId, change);
  return changed === plan ? plan : collectGarbage(changed);
}
