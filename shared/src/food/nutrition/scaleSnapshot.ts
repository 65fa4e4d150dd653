import { roundTo } from '../../units/numberText.ts';
import { defaultServing } from './defaultServing.ts';
import type { MacroSnapshot } from './diary/DiaryEntry.ts';
import type { FoodSnapshot } from './FoodSnapshot.ts';

type Scalable = Partial<
  Pick<
    FoodSnapshot,
    | 'kcalPer100g'
    | 'proteinPer100g'
    | 'carbPer100g'
    | 'fatPer100g'
    | 'fiberPer100g'
    | 'sugarPer100g'
    | 'saturatedFatPer100g'
    | 'sodiumMgPer100g'
    | 'kcalPerServing'
    | 'servingSizeG'
    | 'servingLabel'
  >
>;

type ScaledNutrients = Required<Pick<MacroSnapshot, 'kcal' | 'proteinG' | 'carbG' | 'fatG'>> &
  Pick<MacroSnapshot, 'fiberG' | 'sugarG' | 'saturatedFatG' | 'sodiumMg'>;

/** The nutrients of an amount of a food. What the food doesn't know stays unknown. */
export function scaleSnapshot(food: Scalable, grams: number): ScaledNutrients {
  const scale = (per100g: number | null | undefined) =>
    // Three decimals, since people also weigh by the gram and multiply.
    typeof per100g === 'number' ? roundTo((per100g * grams) / 100, 3) : null;
  const known = {
    fiberG: scale(food.fiberPer100g),
    sugarG: scale(food.sugarPer100g),
    saturatedFatG: scale(food.saturatedFatPer100g),
    sodiumMg: scale(food.sodiumMgPer100g),
  };
  return {
    kcal: scale(food.kcalPer100g ?? kcalPer100gOfServing(food)),
    proteinG: scale(food.proteinPer100g),
    carbG: scale(food.carbPer100g),
    fatG: scale(food.fatPer100g),
    ...Object.fromEntries(Object.entries(known).filter(([, amount]) => amount !== null)),
  };
}

/** Some products only tell the calories of a serving. */
const kcalPer100gOfServing = (food: Scalable) =>
  typeof food.kcalPerServing === 'number' ? (food.kcalPerServing * 100) / defaultServing(food).grams : null;
