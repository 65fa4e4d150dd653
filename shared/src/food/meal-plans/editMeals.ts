/*
 * Adds, changes, removes and moves the meals of a plan, found by id, and returns a plan without
 * touching the given one. Adding to a missing or full day, or moving a meal there, gives back the
 * same plan object.
 */
import { clamp } from '../../utils/clamp.ts';
import { emptyMeal } from './createMealPlan.ts';
import { MAX_MEALS_PER_DAY } from './limits.ts';
import type { MealPlanDocument, MealPlanMeal } from './MealPlanDocument.ts';
import { collectGarbage, renumber, updateMeal, withChange, withMeals } from './planChanges.ts';

type NewMeal = Partial<Pick<MealPlanMeal, 'slot' | 'customName' | 'time'>> & { at?: number };

export function addMeal(
  plan: MealPlanDocument,
  dayIndex: number,
  { slot = 'SNACK', at, ...details }: NewMeal = {},
): MealPlanDocument {
  const meals = plan.days[dayIndex]?.meals;
  if (!meals || meals.length >= MAX_MEALS_PER_DAY) return plan;
  // Without a place the meal goes last. A negative one counts from the end, and one beyond the end
  // means the end.
  return withMeals(plan, dayIndex, meals.toSpliced(at ?? meals.length, 0, emptyMeal(slot, 0, details)));
}

/** Another slot takes its name away, unless a new one comes with it. */
export const patchMeal = (plan: MealPlanDocument, mealId: string, patch: Partial<MealPlanMeal>) =>
  updateMeal(plan, mealId, (meal) => {
    const hasMoved = patch.slot !== undefined && patch.slot !== meal.slot;
    const kept = hasMoved ? null : meal.customName;
    // Null clears the name, while undefined leaves it to the slot: a meal named "Bowl" loses its
    // name when only the slot changes and keeps it when only the time does.
    return { ...meal, ...patch, customName: patch.customName === undefined ? kept : patch.customName };
  });

export function removeMeal(plan: MealPlanDocument, mealId: string): MealPlanDocument {
  // An unknown id gives -1, where no day is found, so the plan comes back as it was.
  const dayIndex = dayOf(plan, mealId);
  const meals = plan.days[dayIndex]?.meals;
  if (!meals) return plan;
  return collectGarbage(
    withMeals(
      plan,
      dayIndex,
      meals.filter(({ id }) => id !== mealId),
    ),
  );
}

/** Without an order it becomes the last meal of another day. */
export function moveMeal(
  plan: MealPlanDocument,
  mealId: string,
  { dayIndex, order }: { dayIndex: number; order?: number },
): MealPlanDocument {
  const from = dayOf(plan, mealId);
  const meal = plan.days[from]?.meals.find(({ id }) => id === mealId);
  const target = plan.days[dayIndex];
  const isSameDay = from === dayIndex;
  if (!meal || !target || (isSameDay && order === undefined)) return plan;
  // A move within a day adds no meal, so a full day can still be reordered.
  if (!isSameDay && target.meals.length >= MAX_MEALS_PER_DAY) return plan;
  // The order counts among the other meals: moving the first of three to order 1 makes it the
  // second.
  const others = target.meals.filter(({ id }) => id !== mealId);
  const at =
    order !== undefined && Number.isFinite(order)
      ? clamp(Math.round(order), 0, others.length)
      : others.length;
  // The target day has to be checked first. Within one day both indexes are equal, and the other
  // branch would drop the meal without putting it back.
  const days = plan.days.map((day, index) => {
    if (index === dayIndex) return { ...day, meals: renumber(others.toSpliced(at, 0, meal)) };
    return index === from ? { ...day, meals: renumber(day.meals.filter((one) => one !== meal)) } : day;
  });
  return withChange(plan, { days });
}

const dayOf = ({ days }: MealPlanDocument, mealId: string) =>
  days.findIndex(({ meals }) => meals.some(({ id }) => id === mealId));
