import type { FoodSnapshot } from './FoodSnapshot.ts';
import { toFoodSnapshot } from './toFoodSnapshot.ts';

/** What a package's label says of one serving. Null is what it doesn't say. */
export interface FoodLabel {
  name: string;
  brand?: string | null;
  servingLabel: string;
  servingG: number | null;
  kcal: number | null;
  proteinG: number | null;
  carbG: number | null;
  fatG: number | null;
}

/** A label without a serving's weight or its energy says nothing about 100 g. */
export const isLabelComplete = ({ name, servingG, kcal }: FoodLabel) =>
  name.trim() !== '' && Boolean(servingG) && kcal !== null;

/** The person's own food, with the values of a label. */
export function foodFromLabel(label: FoodLabel, customFoodId: string, gtin: string | null): FoodSnapshot {
  const { servingG, servingLabel } = label;
  const per100g = (value: number | null) =>
    value === null || !servingG ? null : Math.round((value * 10_000) / servingG) / 100;
  return toFoodSnapshot({
    customFoodId,
    gtin,
    name: label.name.trim(),
    brand: label.brand?.trim() || null,
    servingSizeG: servingG,
    servingLabel: servingLabel.trim() || (servingG ? `${servingG} g` : null),
    kcalPer100g: per100g(label.kcal),
    proteinPer100g: per100g(label.proteinG),
    carbPer100g: per100g(label.carbG),
    fatPer100g: per100g(label.fatG),
    kcalPerServing: label.kcal,
    isCustom: true,
  });
}
