import type { LoggedViaEnum } from '../../api/valueSets/loggedViaEnum.generated.ts';
import { roundTo } from '../../units/numberText.ts';
import { foodLineSpec } from './foodLineSpec.ts';
import type { ScannedIngredient } from './FoodScan.ts';
import type { FoodSnapshot } from './FoodSnapshot.ts';
import type { FoundFood } from './FoundFood.ts';
import type { FoodLineSpec } from './MealLine.ts';
import { toFoodSnapshot } from './toFoodSnapshot.ts';

/** The catalogue's food for an ingredient, or null when its nutrients are only an estimate. */
export function selectedPhotoScanFood(ingredient: ScannedIngredient): FoundFood | null {
  const { matched, macroSource, candidates = [], selectedIndex = -1 } = ingredient;
  return matched && macroSource === 'catalog' ? (candidates[selectedIndex] ?? null) : null;
}

/** A line of the meal tray for an ingredient. The same one again gives the same line. */
export function scanIngredientToQueueSpec(
  scanId: string,
  ingredient: ScannedIngredient,
  index: number,
  loggedVia: LoggedViaEnum,
): FoodLineSpec {
  const grams = Math.max(1, ingredient.quantityGrams ?? 0);
  const label = `${Math.round(grams)} g`;
  const chosen = selectedPhotoScanFood(ingredient);
  if (chosen) return foodLineSpec(toFoodSnapshot(chosen), 'g', grams, label, loggedVia);

  const isPhoto = loggedVia === 'AI_PHOTO';
  const food = toEstimatedFood(ingredient, grams, label, isPhoto ? 'Photo scan item' : 'Described item');
  const kind = isPhoto ? 'photo-scan' : 'text-scan';
  return {
    ...foodLineSpec(food, 'g', grams, label, loggedVia),
    lineKey: `${kind}:${scanId}:${index}:${food.name.trim().toLowerCase()}`,
  };
}

function toEstimatedFood(
  { requestedName, searchQuery, macros }: ScannedIngredient,
  grams: number,
  servingLabel: string,
  otherwise: string,
): FoodSnapshot {
  const per100g = (amount: number | null | undefined) => roundTo((Math.max(0, amount ?? 0) * 100) / grams, 2);
  return toFoodSnapshot({
    name: requestedName?.trim() || searchQuery?.trim() || otherwise,
    servingSizeG: grams,
    servingLabel,
    kcalPer100g: per100g(macros?.kcal),
    proteinPer100g: per100g(macros?.proteinG),
    carbPer100g: per100g(macros?.carbG),
    fatPer100g: per100g(macros?.fatG),
    kcalPerServing: Math.round(macros?.kcal ?? 0),
  });
}
