import { foodLineSpec } from '../nutrition/foodLineSpec.ts';
import type { FoodSnapshot } from '../nutrition/FoodSnapshot.ts';
import type { FoodLineSpec } from '../nutrition/MealLine.ts';
import { roundTo } from '../units/numberText.ts';
import type { BuilderMenu, BuildSelection } from './BuilderMenu.ts';
import type { ComposedMeal } from './composeBuild.ts';

/** The same for the same build, in whatever order its parts were chosen. */
export function selectionFingerprint(selections: readonly BuildSelection[]): string {
  const text = selections
    .map(({ ingredientSourceId, modifierSourceIds = [], quantity = 1 }) =>
      [
        [ingredientSourceId, ...modifierSourceIds.toSorted()].join('*'),
        quantity === 1 ? '' : `x${quantity}`,
      ].join(''),
    )
    .toSorted()
    .join('|');
  let hash = 0;
  for (let at = 0; at < text.length; at += 1) hash = (Math.imul(hash, 31) + text.charCodeAt(at)) | 0;
  return (hash >>> 0).toString(36);
}

/** A restaurant's name before that of its dish, unless the dish has it already. */
export const brandedName = (brand: string, dish: string): string =>
  dish.toLowerCase().includes(brand.toLowerCase()) ? dish : `${brand} · ${dish}`;

/** A build as a line of the meal tray. Other choices are another line. */
export function buildQueueLineSpec(
  { brand, item }: Pick<BuilderMenu, 'brand' | 'item'>,
  { panel, totalGrams }: ComposedMeal,
  selections: readonly BuildSelection[],
): FoodLineSpec {
  const grams = totalGrams || 100;
  const dish = item.itemType?.toLowerCase() ?? 'order';
  const choices = selections.filter((one) => one.ingredientSourceId !== item.baseIngredientSourceId).length;
  const label = choices > 0 ? `1 ${dish} · ${choices} choice${choices === 1 ? '' : 's'}` : `1 ${dish}`;
  // Without a weight the meal counts as 100 g.
  const per100g = (amount: number | null) =>
    amount === null || !totalGrams ? amount : roundTo((amount * 100) / totalGrams, 2);
  const food: FoodSnapshot = {
    foodItemId: null,
    offFoodId: null,
    customFoodId: null,
    name: brandedName(brand.name, item.name),
    brand: brand.name,
    imageUrl: item.imageUrl,
    gtin: null,
    servingSizeG: grams,
    servingLabel: label,
    kcalPer100g: per100g(panel.kcal),
    proteinPer100g: per100g(panel.proteinG),
    carbPer100g: per100g(panel.carbG),
    fatPer100g: per100g(panel.fatG),
    fiberPer100g: per100g(panel.fiberG),
    sugarPer100g: per100g(panel.sugarG),
    saturatedFatPer100g: per100g(panel.saturatedFatG),
    sodiumMgPer100g: per100g(panel.sodiumMg),
    kcalPerServing: panel.kcal,
    dietBadges: [],
    isCustom: false,
  };
  const spec = foodLineSpec(food, 'serving', grams, label, 'BRAND_BUILDER');
  return { ...spec, lineKey: `${spec.lineKey}|${selectionFingerprint(selections)}` };
}
