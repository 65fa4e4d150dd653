import type { UnitNutrients } from './MealLine.ts';

type Known = { readonly [Nutrient in keyof UnitNutrients]?: number | null | undefined };

/** What the diary keeps of a serving. What nobody knows of it stays away, save the energy and the macros. */
export const toUnitNutrients = (known: Known | null | undefined): UnitNutrients => ({
  kcal: known?.kcal ?? 0,
  proteinG: known?.proteinG ?? 0,
  carbG: known?.carbG ?? 0,
  fatG: known?.fatG ?? 0,
  ...(known?.fiberG != null && { fiberG: known.fiberG }),
  ...(known?.sugarG != null && { sugarG: known.sugarG }),
  ...(known?.saturatedFatG != null && { saturatedFatG: known.saturatedFatG }),
  ...(known?.sodiumMg != null && { sodiumMg: known.sodiumMg }),
});
