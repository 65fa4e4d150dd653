import type { MealSlotEnum } from '../../../api/valueSets/mealSlotEnum.generated.ts';
import { roundTo } from '../../../units/numberText.ts';
import type { DiaryEntry } from './DiaryEntry.ts';
import { OZ_G } from '../foodLineSpec.ts';
import { gramsOf } from '../lineAmounts.ts';
import type { FoodLineSpec, MealLine, UnitNutrients } from '../MealLine.ts';
import { parseServingCount } from '../parseServingCount.ts';
import type { FoodServing } from './RecentFood.ts';
import { toFoodEntry } from './toFoodEntry.ts';
import { toQuickEntry } from './toQuickEntry.ts';
import { toRecipeEntry } from './toRecipeEntry.ts';

export interface LineTarget {
  diaryEntryId: string;
  mealSlot: MealSlotEnum;
  /** When it was eaten. */
  date: Date;
}

/** A line of the meal tray as the diary keeps it. */
export function toLineEntry(line: MealLine, target: LineTarget): DiaryEntry {
  const { name, loggedVia, quantity } = line;
  switch (line.kind) {
    case 'food':
      return toFoodEntry(line.food, { ...target, ...lineServing(line), loggedVia });
    case 'quickAdd':
      return toQuickEntry({ ...target, ...eaten(line.perUnit, quantity), name, loggedVia });
    case 'recipe': {
      const { recipeId, imageUrl, perUnit } = line;
      return toRecipeEntry({ ...target, name, recipeId, imageUrl, perServing: perUnit, servings: quantity });
    }
  }
}

/**
 * How much of a food a line holds. A line in grams may be one unit of 150 g: that is 150 g, not 1 g. One serving of
 * "2 slices" is two slices, which says more than "1 serving".
 */
export function lineServing(line: FoodLineSpec & { quantity: number }): FoodServing {
  const { unit, quantity, servingLabel = null } = line;
  const grams = gramsOf(line);
  if (unit !== 'serving') return { grams, quantity: entryQuantity(unit, grams), unit, servingLabel: null };
  const counted = parseServingCount(servingLabel, 1);
  if (!counted || counted.count === 1) return { grams, quantity, unit, servingLabel };
  const count = roundTo(counted.count * quantity, 3);
  return counted.unit === 'g' || counted.unit === 'oz'
    ? { grams, quantity: count, unit: counted.unit, servingLabel: null }
    : { grams, quantity: count, unit, servingLabel: `1 ${counted.unit}` };
}

const entryQuantity = (unit: 'g' | 'oz', grams: number) =>
  unit === 'g' ? roundTo(grams, 1) : roundTo(grams / OZ_G, 2);

const eaten = ({ kcal, proteinG, carbG, fatG }: UnitNutrients, quantity: number) => ({
  kcal: roundTo(kcal * quantity, 1),
  proteinG: roundTo(proteinG * quantity, 1),
  carbG: roundTo(carbG * quantity, 1),
  fatG: roundTo(fatG * quantity, 1),
});
