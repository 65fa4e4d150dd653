import type { MealPlanDocument, MealPlanMeal, MealPlanOption } from './MealPlanDocument.ts';
import { emptyOption } from './parts/parseDays.ts';
import { retainReferenced } from './parts/parseLibrary.ts';

/** Gives every element its place. Those that have it already stay the same objects. */
export const renumber = <Part extends { order: number }>(parts: readonly Part[]): Part[] =>
  parts.map((part, order) => (part.order === order ? part : { ...part, order }));

/**
 * The time of a change. It is later than those it builds on, whatever the clock of the device that made them: the newest
 * plan is the one that is shown.
 */
export const timeOfChange = (...before: string[]) =>
  new Date(Math.max(Date.now(), ...before.map((time) => (Date.parse(time) || 0) + 1))).toISOString();

export const withChange = (plan: MealPlanDocument, change: Partial<MealPlanDocument>): MealPlanDocument => ({
  ...plan,
  ...change,
  updatedAt: timeOfChange(plan.updatedAt),
});

/** After anything that may have taken items out. */
export const collectGarbage = (plan: MealPlanDocument): MealPlanDocument => ({
  ...plan,
  library: retainReferenced(plan.days, plan.library),
});

export const withMeals = (plan: MealPlanDocument, dayIndex: number, meals: readonly MealPlanMeal[]) =>
  withChange(plan, {
    days: plan.days.map((day, index) =>
      index === dayIndex ? { ...day, dayIndex, meals: renumber(meals) } : day,
    ),
  });

/** Changes one meal. The plan stays the same object when the meal does, or isn't there. */
export function updateMeal(
  plan: MealPlanDocument,
  mealId: string,
  change: (meal: MealPlanMeal) => MealPlanMeal,
): MealPlanDocument {
  const dayIndex = plan.days.findIndex(({ meals }) => meals.some(({ id }) => id === mealId));
  const meals = plan.days[dayIndex]?.meals ?? [];
  const meal = meals.find(({ id }) => id === mealId);
  const changed = meal && change(meal);
  if (!changed || changed === meal) return plan;
  return withMeals(
    plan,
    dayIndex,
    meals.map((one) => (one === meal ? changed : one)),
  );
}

/** A meal with these options, of which the wanted one is eaten. */
export function settleOptions(
  meal: MealPlanMeal,
  options: readonly MealPlanOption[],
  wanted = meal.selectedOptionId,
): MealPlanMeal {
  const settled = options.length > 0 ? renumber(options) : [emptyOption()];
  const selected = settled.find(({ id }) => id === wanted) ?? settled[0];
  return {
    ...meal,
    options: settled,
    selectedOptionId: selected?.id ?? '',
    items: selected?.items ?? [],
  };
}
