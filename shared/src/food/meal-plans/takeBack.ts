/*
 * Undoes one change to a plan that may have been edited since. Days are matched by their position
 * and meals by their id, and only the days and meals that the change touched go back.
 */
import type { MealPlanDay, MealPlanDocument, MealPlanMeal } from './MealPlanDocument.ts';
import { isAlike } from '../../utils/isAlike.ts';
import { collectGarbage, renumber, withChange } from './planChanges.ts';

interface Change {
  before: MealPlanDocument;
  after: MealPlanDocument;
}

/** Takes a change of some meals back. What has been done with others since then stays. */
export function takeBack(now: MealPlanDocument, { before, after }: Change): MealPlanDocument {
  const days = now.days.map((day, index) => {
    const [old, changed] = [before.days[index], after.days[index]];
    return !old || !changed || old === changed ? day : { ...day, meals: mealsBefore(day, old, changed) };
  });
  // Restored meals may name snapshots that the plan has dropped since, so the old ones are added.
  // For a key in both, the present one wins. collectGarbage then removes what no item names.
  const library = {
    recipes: { ...before.library.recipes, ...now.library.recipes },
    foods: { ...before.library.foods, ...now.library.foods },
  };
  return collectGarbage(withChange(now, { days, library }));
}

function mealsBefore(now: MealPlanDay, before: MealPlanDay, after: MealPlanDay): MealPlanMeal[] {
  const find = ({ meals }: MealPlanDay, { id }: MealPlanMeal) => meals.find((meal) => meal.id === id);
  const restored = before.meals.flatMap((meal) => {
    const changed = find(after, meal);
    // A meal that the change left alone is taken as it is now, and stays away if it was removed
    // later. Otherwise the old meal returns whole, without later edits to it.
    const isOther = isAlike(changed?.options, meal.options) && isAlike(changed?.logged, meal.logged);
    return isOther ? (find(now, meal) ?? []) : meal;
  });
  // Meals that neither state knows were added later and go to the end. Those that the change
  // itself added are dropped.
  const added = now.meals.filter((meal) => !find(after, meal) && !find(before, meal));
  return renumber([...restored, ...added]);
}
