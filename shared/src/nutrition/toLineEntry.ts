import type { MealSlotEnum } from '../api/valueSets/mealSlotEnum.generated.ts';
import { roundTo } from '../units/numberText.ts';
import type { DiaryEntry } from './DiaryEntry.ts';
import { OZ_G } from './foodLineSpec.ts';
import { gramsOf } from './lineAmounts.ts';
import type { FoodLineSpec, FoodUnit, MealLine, UnitNutrients } from './MealLine.ts';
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

/** How much of a food a line holds. A line in grams may be one unit of 150 g: that is 150 g, not 1 g. */
export function lineServing(line: FoodLineSpec & { quantity: number }): FoodServing {
  const { unit, quantity, servingLabel = null, counted } = line;
  const grams = gramsOf(line);
  if (counted) {
    const isWeight = counted.unit === 'g' || counted.unit === 'oz';
    return {
      grams,
      quantity: roundTo(counted.count * quantity, 3),
      unit: isWeight ? counted.unit : 'serving',
      servingLabel: isWeight ? null : `1 ${counted.unit}`,
    };
  }
  return {
    grams,
    quantity: entryQuantity(unit, grams, quantity),
    unit,
    servingLabel: unit === 'serving' ? servingLabel : null,
  };
}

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
