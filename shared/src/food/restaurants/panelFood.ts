import type { FoodSnapshot } from '../nutrition/FoodSnapshot.ts';
import { roundTo } from '../../units/numberText.ts';
import type { NutrientPanel } from '../nutrition/nutrients.ts';
import { per100gFields } from '../nutrition/per100gFields.ts';

interface Dish {
  name: string;
  imageUrl: string | null;
  /** What is in all of it. */
  panel: NutrientPanel;
  /** A dish of unknown weight counts as 100 g. */
  grams: number | null;
  servingLabel: string;
}

/** A restaurant's dish as the meal tray takes foods. */
export function panelFood(brand: string, { name, imageUrl, panel, grams, servingLabel }: Dish): FoodSnapshot {
  const per100g = (amount: number | null) =>
    amount === null || !grams ? amount : roundTo((amount * 100) / grams, 2);
  return {
    foodItemId: null,
    offFoodId: null,
    customFoodId: null,
    name: name.toLowerCase().includes(brand.toLowerCase()) ? name : `${brand} · ${name}`,
    brand,
    imageUrl,
    gtin: null,
    servingSizeG: grams || 100,
    servingLabel,
    ...per100gFields((nutrient) => per100g(panel[nutrient])),
    kcalPerServing: panel.kcal,
    dietBadges: [],
    isCustom: false,
  };
}
