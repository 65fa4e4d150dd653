import { isAlike } from '../utils/isAlike.ts';
import { mergeFields } from '../utils/mergeFields.ts';
import type { MealPlanDocument, MealPlanMeal } from './MealPlanDocument.ts';
import { collectGarbage, renumber, settleOptions, timeOfChange } from './planChanges.ts';

interface PlacedMeal {
  dayIndex: number;
  meal: MealPlanMeal;
}

/**
 * Joins what two devices did to one plan since it was the same on both: a meal that one logs and another one that the
 * other fills both count. Where they changed the same, the plan that was sent decides.
 */
export function mergeMealPlans(
  before: MealPlanDocument,
  stored: MealPlanDocument,
  sent: MealPlanDocument,
): MealPlanDocument {
  const [known, there, here] = [placeMeals(before), placeMeals(stored), placeMeals(sent)];
  const settle = (id: string) => {
    const [old, theirs, ours] = [known.get(id), there.get(id), here.get(id)];
    if (!theirs || !ours) {
      const left = theirs ?? ours;
      // Whoever changed a meal that the other one removed still wants it.
      return left && !isAlike(old, left) ? left : [];
    }
    const { dayIndex } = old?.dayIndex === ours.dayIndex ? theirs : ours;
    const meal = mergeFields(old?.meal, theirs.meal, ours.meal);
    return { dayIndex, meal: settleOptions(meal, meal.options) };
  };
  const isReordered = !isAlike([...known.keys()], [...here.keys()]);
  const [first, second] = isReordered ? [here, there] : [there, here];
  const meals = [...new Set([...first.keys(), ...second.keys()])].flatMap(settle);

  const { days } = before.days.length === sent.days.length ? stored : sent;
  return collectGarbage({
    ...mergeFields(before, stored, sent),
    days: days.map((day, dayIndex) => ({
      ...mergeFields(before.days[dayIndex], stored.days[dayIndex] ?? day, sent.days[dayIndex] ?? day),
      meals: renumber(meals.flatMap((placed) => (placed.dayIndex === dayIndex ? placed.meal : []))),
    })),
    library: {
      recipes: { ...stored.library.recipes, ...sent.library.recipes },
      foods: { ...stored.library.foods, ...sent.library.foods },
    },
    updatedAt: timeOfChange(stored.updatedAt, sent.updatedAt),
  });
}

/** Where each meal stands. Its number is left out, since it changes with the meals before it. */
const placeMeals = ({ days }: MealPlanDocument) =>
  new Map<string, PlacedMeal>(
    days.flatMap(({ meals }, dayIndex) =>
      meals.map((meal) => [meal.id, { dayIndex, meal: { ...meal, order: 0 } }] as const),
    ),
  );
