import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import { itemKcal } from '@corvanta/shared/src/food/nutrition/lineAmounts';
import type { MealLine, TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { getGptFoodBridge } from '#/features/food/meal-tray/foodVoiceBridge';
import { mealQueue } from '#/features/food/meal-tray/mealQueue';

/** The open tray as the model reads it. */
export function buildGptFoodSnapshot(ctx: TrayContext) {
  const { items } = mealQueue.snapshot();
  return {
    mealSlot: ctx.mealSlot,
    date: ctx.date || toLocalYmd(),
    tray: items.map((line, at) => ({
      index: at + 1,
      name: line.name,
      ...(line.kind === 'food' && line.brand && { brand: line.brand }),
      amount: sayAmount(line),
      kcal: itemKcal(line),
    })),
    trayKcal: items.reduce((sum, line) => sum + itemKcal(line), 0),
    questions: getGptFoodBridge()?.questions,
  };
}

function sayAmount(line: MealLine): string {
  const { quantity } = line;
  if (line.kind === 'food' && line.unit === 'g') return `${Math.round(line.servingGrams * quantity)} g`;
  if (line.kind === 'food' && line.unit === 'oz') return `${formatUnitQty(quantity)} oz`;
  return quantity === 1 ? '1 serving' : `${formatUnitQty(quantity)} servings`;
}
