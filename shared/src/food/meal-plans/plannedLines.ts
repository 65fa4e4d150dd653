/*
 * Turns the selected option of a planned meal into lines for the diary. Each item becomes the cost
 * of one unit, and its quantity is put on top. Items whose snapshot isn't in the library are left
 * out, as notes are.
 */
import { foodLineSpec, OZ_G } from '../nutrition/foodLineSpec.ts';
import type { MealLine, MealLineSpec } from '../nutrition/MealLine.ts';
import { toUnitNutrients } from '../nutrition/toUnitNutrients.ts';
import { nameBasedUuid } from '../../utils/nameBasedUuid.ts';
import type { MealPlanDocument, MealPlanItem, MealPlanMeal } from './MealPlanDocument.ts';
import { selectedOption } from './mealTexts.ts';
import { foodFromSnapshot } from './planSnapshots.ts';

/**
 * Part of every line's id. With another value, a meal logged again would get new ids and no longer
 * match its earlier lines.
 */
const ENTRY_IDS = '8f2d6b1c40e94a7d9c5e3a7b6f1d2084';

/** What was planned, as the diary takes it. Notes are nothing to eat. */
export function plannedLines(
  { mealPlanId, library }: Pick<MealPlanDocument, 'mealPlanId' | 'library'>,
  meal: MealPlanMeal,
  day: string,
): MealLine[] {
  return selectedOption(meal).items.flatMap((item) => {
    // The line describes a single unit, so the planned quantity is set below.
    const line = toLine(item, library);
    // The same on each device: a meal that is logged on two of them was eaten once.
    const id = nameBasedUuid(ENTRY_IDS, [mealPlanId, day, meal.id, item.id].join('/'));
    return line ? { ...line, id, quantity: item.quantity } : [];
  });
}

function toLine(item: MealPlanItem, library: MealPlanDocument['library']): MealLineSpec | null {
  switch (item.kind) {
    case 'FOOD': {
      const snapshot = library.foods[item.snapshotKey];
      if (!snapshot) return null;
      const food = foodFromSnapshot(snapshot);
      // One unit is one gram here, so 150 g is a quantity of 150 and not of 1.5.
      if (item.unit === 'GRAM') return foodLineSpec(food, 'g', 1, null, 'COPY');
      if (item.unit === 'OUNCE') return foodLineSpec(food, 'oz', OZ_G, null, 'COPY');
      // A serving of unknown weight is passed on as 0 grams.
      return foodLineSpec(food, 'serving', snapshot.servingSizeG ?? 0, snapshot.servingLabel, 'COPY');
    }
    case 'RECIPE': {
      const recipe = library.recipes[item.snapshotKey];
      if (!recipe) return null;
      const basics = {
        lineKey: item.id,
        name: recipe.name,
        imageUrl: recipe.imageUrl,
        loggedVia: 'COPY',
      } as const;
      const perUnit = toUnitNutrients(recipe.perServing);
      // A recipe line needs an id to point to. Without one, the same name and nutrients are logged
      // as a quick add.
      return recipe.recipeId
        ? { ...basics, kind: 'recipe', recipeId: recipe.recipeId, perUnit }
        : { ...basics, kind: 'quickAdd', perUnit };
    }
    case 'QUICK_ADD':
      return {
        kind: 'quickAdd',
        lineKey: item.id,
        name: item.title,
        loggedVia: 'COPY',
        perUnit: toUnitNutrients(item.macros),
      };
    case 'NOTE':
      return null;
  }
}
