/*
 * Adds up the nutrients of a plan from its items to its options, meals and days. Each level asks
 * the one below, down to itemTotals, which scales a snapshot's or a quick add's nutrients by the
 * quantity. Options, meals and days remember their totals for the library they were added up with,
 * so plans must be changed by making new objects. What isn't known counts as zero, and a total
 * doesn't show that something was missing.
 */
import { OZ_G } from '../nutrition/foodLineSpec.ts';
import { NUTRIENT_KEYS } from '../nutrition/nutrients.ts';
import { addMacros, type EntryMacros, noMacros } from '../nutrition/diary/entryMacros.ts';
import type {
  MealPlanDay,
  MealPlanDocument,
  MealPlanItem,
  MealPlanLibrary,
  MealPlanMeal,
  MealPlanOption,
  PlannedNutrients,
  PlanTargets,
} from './MealPlanDocument.ts';

export type NutrientTotals = Readonly<EntryMacros>;

/**
 * Shared by all results that are empty, hence frozen: adding to it would change every one of them.
 * sumTotals starts from a fresh object instead.
 */
export const ZERO_TOTALS: NutrientTotals = Object.freeze(noMacros());

export function sumTotals(parts: readonly NutrientTotals[]): NutrientTotals {
  const sum = noMacros();
  for (const part of parts) addMacros(sum, part);
  return sum;
}

/** Only foods have a weight, and not all of them tell what a serving weighs. */
export function itemGrams(item: MealPlanItem, { foods }: MealPlanLibrary): number | null {
  if (item.kind !== 'FOOD') return null;
  const food = foods[item.snapshotKey];
  if (!food) return null;
  switch (item.unit) {
    case 'GRAM':
      return item.quantity;
    case 'OUNCE':
      return item.quantity * OZ_G;
    case 'SERVING':
      return food.servingSizeG && food.servingSizeG > 0 ? item.quantity * food.servingSizeG : null;
  }
}

export function itemTotals(item: MealPlanItem, library: MealPlanLibrary): NutrientTotals {
  switch (item.kind) {
    case 'RECIPE':
      return scaleNutrients(library.recipes[item.snapshotKey]?.perServing, item.quantity);
    case 'FOOD':
      // Foods are stored per 100 g: 150 g of one with 200 kcal gives 200 * 1.5 = 300. A food of
      // unknown weight has the factor 0 and adds nothing.
      return scaleNutrients(library.foods[item.snapshotKey]?.per100g, (itemGrams(item, library) ?? 0) / 100);
    case 'QUICK_ADD':
      return scaleNutrients(item.macros, item.quantity);
    case 'NOTE':
      return ZERO_TOTALS;
  }
}

function scaleNutrients(panel: PlannedNutrients | null | undefined, factor: number): NutrientTotals {
  // A missing panel, a zero quantity and a factor that isn't finite all end here, so NaN can't
  // spread into the sums of meals and days.
  if (!panel || !factor || !Number.isFinite(factor)) return ZERO_TOTALS;
  const totals = noMacros();
  for (const nutrient of NUTRIENT_KEYS) {
    const amount = panel[nutrient];
    if (typeof amount === 'number' && Number.isFinite(amount)) totals[nutrient] = amount * factor;
  }
  return totals;
}

/**
 * Remembers the totals of an object for as long as it lives. Edits make new objects of what they change, so only that
 * is added up again.
 */
function remembered<Part extends object>(add: (part: Part, library: MealPlanLibrary) => NutrientTotals) {
  // Held weakly, so that parts of discarded plans can be freed.
  const known = new WeakMap<Part, { library: MealPlanLibrary; totals: NutrientTotals }>();
  return (part: Part, library: MealPlanLibrary): NutrientTotals => {
    const before = known.get(part);
    // Compared by identity: a new library object makes everything count again, even with equal
    // contents. Only the totals for the latest library are kept for a part.
    if (before?.library === library) return before.totals;
    const totals = add(part, library);
    known.set(part, { library, totals });
    return totals;
  };
}

const totalsOfItems = (items: readonly MealPlanItem[], library: MealPlanLibrary) =>
  sumTotals(items.map((item) => itemTotals(item, library)));

export const optionTotals = remembered((option: MealPlanOption, library) =>
  totalsOfItems(option.items, library),
);

/** What the person will eat: the selected option. */
export const mealTotals = remembered((meal: MealPlanMeal, library) => {
  // If the selected id matches no option, the first one counts. The meal's own items count only
  // when it has no options at all.
  const option = meal.options.find(({ id }) => id === meal.selectedOptionId) ?? meal.options[0];
  return option ? optionTotals(option, library) : totalsOfItems(meal.items, library);
});

export const dayTotals = remembered((day: MealPlanDay, library) =>
  sumTotals(day.meals.map((meal) => mealTotals(meal, library))),
);

export const daysTotals = (days: readonly MealPlanDay[], library: MealPlanLibrary) =>
  sumTotals(days.map((day) => dayTotals(day, library)));

export const targetsForDay = (
  plan: Pick<MealPlanDocument, 'targets'>,
  day?: MealPlanDay,
): PlanTargets | null => day?.targets ?? plan.targets;

/** Meals with something to eat, and how many of them are in the diary. */
export function loggedMealCounts(days: readonly MealPlanDay[]) {
  // Goes by the meal's own items, not its options. A logged meal without items is in neither
  // count.
  const planned = days.flatMap((day) => day.meals.filter(({ items }) => items.length > 0));
  return { planned: planned.length, logged: planned.filter(({ logged }) => logged).length };
}
