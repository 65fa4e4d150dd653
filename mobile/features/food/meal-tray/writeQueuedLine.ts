import { OZ_G } from '@corvanta/shared/src/nutrition/foodLineSpec';
import { gramsOf } from '@corvanta/shared/src/nutrition/lineAmounts';
import type { FoodUnit, MealLine, UnitNutrients } from '@corvanta/shared/src/nutrition/MealLine';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { logFood } from '../diary/logFood';
import { logRecipeEntry } from '../diary/logRecipeEntry';
import { quickAddFood } from '../diary/quickAddFood';
import type { Meal } from './trayMeal';

/** Writes one line into the diary, as the entry with this id. Rejects when the device refuses. */
export async function writeQueuedLine(
  creatorProfileId: string,
  userId: string | null,
  line: MealLine,
  target: Meal & { diaryEntryId: string },
): Promise<void> {
  const { name, loggedVia, quantity } = line;
  switch (line.kind) {
    case 'food': {
      const grams = gramsOf(line);
      await logFood(creatorProfileId, userId, line.food, {
        ...target,
        grams,
        quantity: entryQuantity(line.unit, grams, quantity),
        unit: line.unit,
        servingLabel: line.unit === 'serving' ? line.servingLabel : null,
        loggedVia,
      });
      return;
    }
    case 'quickAdd':
      await quickAddFood(creatorProfileId, { ...target, ...eaten(line.perUnit, quantity), name, loggedVia });
      return;
    case 'recipe': {
      const { recipeId, imageUrl, perUnit } = line;
      await logRecipeEntry({ ...target, name, recipeId, imageUrl, perServing: perUnit, servings: quantity });
    }
  }
}

/** A line in grams may be one unit of 150 g. The diary says 150 g, not 1 g. */
function entryQuantity(unit: FoodUnit, grams: number, quantity: number): number {
  switch (unit) {
    case 'g':
      return roundTo(grams, 1);
    case 'oz':
      return roundTo(grams / OZ_G, 2);
    case 'serving':
      return quantity;
  }
}

const eaten = ({ kcal, proteinG, carbG, fatG }: UnitNutrients, quantity: number) => ({
  kcal: roundTo(kcal * quantity, 1),
  proteinG: roundTo(proteinG * quantity, 1),
  carbG: roundTo(carbG * quantity, 1),
  fatG: roundTo(fatG * quantity, 1),
});
