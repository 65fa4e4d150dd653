import { clamp } from '../../utils/clamp.ts';
import { isAlike } from '../../utils/isAlike.ts';
import { copyMeal } from './copyMeal.ts';
import { defaultMealsForDay, emptyDay, emptyMeal } from './createMealPlan.ts';
import { MAX_PLAN_DAYS } from './limits.ts';
import { preferencesWithTemplate } from './mealTemplate.ts';
import type { MealPlanDay, MealPlanDocument, MealPlanMeal, MealTemplateRow } from './MealPlanDocument.ts';
import { collectGarbage, settleOptions, withChange, withMeals } from './planChanges.ts';

/** Food in a choice that nobody has selected was planned as well. */
export const isTouched = ({ options, logged }: MealPlanMeal) =>
  logged !== null || options.some(({ items }) => items.length > 0);

/** A shorter plan keeps its first days. */
export function setPlanLength(plan: MealPlanDocument, count: number): MealPlanDocument {
  const length = clamp(Math.round(count), 1, MAX_PLAN_DAYS);
  if (length === plan.days.length) return plan;
  const more = Array.from({ length: Math.max(0, length - plan.days.length) }, (_value, place) =>
    emptyDay(plan.days.length + place, plan.preferences),
  );
  return collectGarbage(withChange(plan, { days: [...plan.days.slice(0, length), ...more] }));
}

/** Changes the meals of a day. Days without food follow, but not when only a meal's share is another. */
export function changeTemplate(plan: MealPlanDocument, rows: readonly MealTemplateRow[]): MealPlanDocument {
  const changed = withChange(plan, { preferences: preferencesWithTemplate(plan.preferences, rows) });
  const [before, after] = [plan, changed].map(({ preferences }) => defaultMealsForDay(preferences));
  return isAlike(before, after) ? changed : applyTemplateToEmptyDays(changed);
}

/** Gives days that nobody has touched the meals of the current template. */
export function applyTemplateToEmptyDays(plan: MealPlanDocument): MealPlanDocument {
  const template = defaultMealsForDay(plan.preferences);
  const fits = ({ meals }: MealPlanDay) =>
    meals.length === template.length &&
    meals.every(
      (meal, place) =>
        meal.slot === template[place]?.slot &&
        meal.customName === template[place].customName &&
        meal.time === template[place].time,
    );
  const days = plan.days.map((day) =>
    day.meals.some(isTouched) || fits(day)
      ? day
      : { ...day, meals: template.map((meal, order) => emptyMeal(meal.slot, order, meal)) },
  );
  return days.every((day, place) => day === plan.days[place]) ? plan : withChange(plan, { days });
}

/** What a day is called, what there is to say about it, and a target of its own. */
export const patchDay = (
  plan: MealPlanDocument,
  dayIndex: number,
  patch: Partial<Pick<MealPlanDay, 'label' | 'notes' | 'targets'>>,
): MealPlanDocument =>
  plan.days[dayIndex]
    ? withChange(plan, {
        days: plan.days.map((day, index) => (index === dayIndex ? { ...day, ...patch } : day)),
      })
    : plan;

/** Takes a day's food out. Its meals stay. */
export function clearDay(plan: MealPlanDocument, dayIndex: number): MealPlanDocument {
  const day = plan.days[dayIndex];
  if (!day) return plan;
  const cleared = day.meals.map((meal) =>
    isTouched(meal)
      ? settleOptions(
          { ...meal, logged: null },
          // Of an emptied choice and a full one, the full one would be eaten.
          meal.options.map((option) => ({ ...option, items: [] })),
        )
      : meal,
  );
  return collectGarbage(withMeals(plan, dayIndex, cleared));
}

/** Puts copies of a day's meals in the place of another day's. */
export function copyDay(plan: MealPlanDocument, from: number, to: number): MealPlanDocument {
  const source = plan.days[from];
  if (!source || !plan.days[to] || from === to) return plan;
  return collectGarbage(
    withMeals(
      plan,
      to,
      source.meals.map((meal, order) => copyMeal(meal, order)),
    ),
  );
}
