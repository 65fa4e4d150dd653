import type { RecipeIngredient, RecipeInstruction } from '../../meals/Recipe.ts';
import { isRecord } from '../../../utils/isRecord.ts';
import { ownValue } from '../../../utils/ownValue.ts';
import type {
  MealPlanDay,
  MealPlanLibrary,
  PlanFoodSnapshot,
  PlanRecipeSnapshot,
} from '../MealPlanDocument.ts';
import { readLine, readPositive, readRecords } from './planValues.ts';

/** Snapshots keep fields that this version doesn't know, since a newer one may have written them. */
export function parseLibrary(value: unknown, now: string): MealPlanLibrary {
  const stored = isRecord(value) ? value : {};
  return {
    recipes: readSnapshots<PlanRecipeSnapshot>(stored.recipes, (recipe, key) => ({
      key,
      name: readLine(recipe.name) ?? 'Recipe',
      baseServings: readPositive(recipe.baseServings) ?? 1,
      ingredients: withText<RecipeIngredient>(recipe.ingredients, 'name'),
      instructions: withText<RecipeInstruction>(recipe.instructions, 'text'),
      isStickerImage: recipe.isStickerImage === true,
      capturedAt: readLine(recipe.capturedAt, 40) ?? now,
    })),
    foods: readSnapshots<PlanFoodSnapshot>(stored.foods, (food, key) => ({
      key,
      name: readLine(food.name) ?? 'Food',
      servingSizeG: readPositive(food.servingSizeG),
      isCustom: food.isCustom === true,
      per100g: isRecord(food.per100g) ? food.per100g : {},
      capturedAt: readLine(food.capturedAt, 40) ?? now,
    })),
  };
}

/** Plans also come from other people: a line that says nothing would stop whoever reads it. */
const withText = <Line>(lines: unknown, field: keyof Line & string) =>
  readRecords(lines).filter((line) => typeof line[field] === 'string') as Line[];

function readSnapshots<Snapshot>(
  value: unknown,
  clean: (stored: Record<string, unknown>, key: string) => Partial<Snapshot>,
): Record<string, Snapshot> {
  const entries = Object.entries(isRecord(value) ? value : {}).flatMap(([key, stored]) =>
    key && isRecord(stored) ? [[key, { ...stored, ...clean(stored, key) } as Snapshot] as const] : [],
  );
  return Object.fromEntries(entries);
}

/** The library without what no item names, in the order in which the plan names it. */
export function retainReferenced(days: readonly MealPlanDay[], library: MealPlanLibrary): MealPlanLibrary {
  const items = days.flatMap(({ meals }) =>
    meals.flatMap((meal) => meal.options.flatMap((option) => option.items)),
  );
  const keysOf = (kind: 'RECIPE' | 'FOOD') => [
    ...new Set(items.flatMap((item) => (item.kind === kind ? [item.snapshotKey] : []))),
  ];
  const pick = <Snapshot>(snapshots: Readonly<Record<string, Snapshot>>, keys: readonly string[]) =>
    Object.fromEntries(
      keys.flatMap((key) => {
        const snapshot = ownValue(snapshots, key);
        return snapshot ? [[key, snapshot] as const] : [];
      }),
    );
  const recipes = pick(library.recipes, keysOf('RECIPE'));
  const foods = pick(library.foods, keysOf('FOOD'));
  const keysIn = (one: MealPlanLibrary) => [...Object.keys(one.recipes), '', ...Object.keys(one.foods)];
  const isWhole = keysIn({ recipes, foods }).join('\n') === keysIn(library).join('\n');
  // The same one, so that meals that didn't change aren't drawn anew.
  return isWhole ? library : { recipes, foods };
}
