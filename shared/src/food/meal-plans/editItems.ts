/*
 * Adds, changes and removes items, and replaces the recipe and food copies that they refer to.
 * Each function returns a plan and leaves the given one untouched. patchItem and removeItem share
 * changeItems, which finds the meal by the item's id and passes the new options to settleOptions.
 * An item id or snapshot key that the plan does not have gives back the same plan object.
 */
import { collected } from './editOptions.ts';
import { MAX_ITEMS_PER_MEAL } from './limits.ts';
import type {
  MealPlanDocument,
  MealPlanItem,
  MealPlanOption,
  PlanFoodSnapshot,
  PlanRecipeSnapshot,
} from './MealPlanDocument.ts';
import { newMealPlanId } from './newMealPlanId.ts';
import { renumber, settleOptions, updateMeal, withChange } from './planChanges.ts';

/** An item that has no place yet. */
export type NewItem = MealPlanItem extends infer Item
  ? Item extends MealPlanItem
    ? Omit<Item, 'id' | 'order'>
    : never
  : never;

/** A recipe's or a food's copy, which comes into the plan with its first item. */
export type PlanSnapshot = { recipe: PlanRecipeSnapshot } | { food: PlanFoodSnapshot };

/** Adds to what the meal's person will eat. A full option takes nothing more. */
export function addItem(
  plan: MealPlanDocument,
  mealId: string,
  item: NewItem,
  snapshot?: PlanSnapshot,
): MealPlanDocument {
  const added = updateMeal(plan, mealId, (meal) => {
    const selected = meal.options.find(({ id }) => id === meal.selectedOptionId);
    if (!selected || selected.items.length >= MAX_ITEMS_PER_MEAL) return meal;
    // The order is the count before adding, so after three items the new one gets 3.
    const items = [...selected.items, { ...item, id: newMealPlanId(), order: selected.items.length }];
    return settleOptions(
      meal,
      meal.options.map((option) => (option === selected ? { ...option, items } : option)),
    );
  });
  // The same plan object means that no item was added. The snapshot then stays out, as no new item
  // would refer to it.
  if (added === plan || !snapshot) return added;
  const { recipes, foods } = plan.library;
  // A copy under the same key is replaced, also for items that refer to it already.
  const library =
    'recipe' in snapshot
      ? { foods, recipes: { ...recipes, [snapshot.recipe.key]: snapshot.recipe } }
      : { recipes, foods: { ...foods, [snapshot.food.key]: snapshot.food } };
  return { ...added, library };
}

/** A quantity that is none changes nothing. */
export const patchItem = (plan: MealPlanDocument, itemId: string, patch: Partial<NewItem>) =>
  changeItems(plan, itemId, (items) =>
    items.map((item) => {
      if (item.id !== itemId) return item;
      // Zero, negative, NaN and infinite quantities leave the old one, while the other fields of
      // the patch still apply.
      const quantity = patch.quantity && patch.quantity > 0 && Number.isFinite(patch.quantity);
      // The cast hides from the type check that a patch can mix fields of several kinds, so it has
      // to suit the item's own kind.
      return { ...item, ...patch, quantity: quantity ? patch.quantity : item.quantity } as MealPlanItem;
    }),
  );

/**
 * Without new numbers, removing the first of orders 0, 1, 2 would leave 1 and 2, and addItem would
 * give out 2 again.
 */
export const removeItem = (plan: MealPlanDocument, itemId: string) =>
  changeItems(plan, itemId, (items) => renumber(items.filter(({ id }) => id !== itemId)));

function changeItems(
  plan: MealPlanDocument,
  itemId: string,
  change: (items: readonly MealPlanItem[]) => MealPlanItem[],
): MealPlanDocument {
  // Looks into every option, so items of a choice that is not selected can be changed too.
  const holds = (option: MealPlanOption) => option.items.some(({ id }) => id === itemId);
  const meal = plan.days.flatMap(({ meals }) => meals).find(({ options }) => options.some(holds));
  if (!meal) return plan;
  return collected(plan, meal.id, (now) =>
    settleOptions(
      now,
      now.options.map((option) => (holds(option) ? { ...option, items: change(option.items) } : option)),
    ),
  );
}

/** Only replaces what the plan has already. */
export const refreshRecipeSnapshot = (plan: MealPlanDocument, recipe: PlanRecipeSnapshot) =>
  Object.hasOwn(plan.library.recipes, recipe.key)
    ? withChange(plan, {
        library: { ...plan.library, recipes: { ...plan.library.recipes, [recipe.key]: recipe } },
      })
    : plan;

/**
 * Object.hasOwn keeps inherited names such as "constructor" from passing as a stored key.
 */
export const refreshFoodSnapshot = (plan: MealPlanDocument, food: PlanFoodSnapshot) =>
  Object.hasOwn(plan.library.foods, food.key)
    ? withChange(plan, { library: { ...plan.library, foods: { ...plan.library.foods, [food.key]: food } } })
    : plan;
