/*
 * Works out how much of an ingredient to show or to cook with. ingredientAmountParts scales an
 * amount and splits it into a household measure and a weight, while scaleIngredientForCooking
 * returns scaled numbers and keeps eggs whole. Both read the written amount and the grams
 * separately, since either may be absent.
 */
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { formatWeight, householdText } from './amountTexts.ts';
import { fractionText, measurementDimension, unitKey } from './kitchenMeasure.ts';
import { COUNT_QUALIFIERS, MASS_UNITS } from './kitchenUnits.table.ts';
import type { RecipeIngredient } from './Recipe.ts';

type Amount = Partial<Pick<RecipeIngredient, 'quantityGrams' | 'displayQuantity' | 'displayUnit'>>;

interface AmountOptions {
  scale?: number;
  system?: MeasurementSystem | undefined;
}

export interface IngredientAmountParts {
  /** "2 cups". */
  household: string | null;
  /** "240 g", or nothing where the household measure says enough. */
  weight: string;
  /**
   * Scaled from quantityGrams, even where the weight text is made from the written amount.
   */
  grams: number;
}

/** How much of an ingredient to take. Amounts are kept as they were written and only shown in another system. */
export function ingredientAmountParts(
  ingredient: Amount,
  options: number | AmountOptions = {},
): IngredientAmountParts {
  const { scale = 1, system } = typeof options === 'number' ? { scale: options } : options;
  const unit = ingredient.displayUnit?.trim() ?? '';
  const quantity = (ingredient.displayQuantity ?? 0) * scale;
  const grams = Math.max(0, (ingredient.quantityGrams ?? 0) * scale);
  // Without a unit or a positive quantity only the grams can speak, so a bare count such as 3
  // onions shows its weight alone.
  if (!unit || quantity <= 0) return { household: null, weight: formatWeight(grams, system), grams };
  const mass = MASS_UNITS.get(unitKey(unit));
  if (mass) {
    const isForeign = system !== undefined && system !== mass.system;
    // A foreign weight is converted from what was written: twice 3.5 oz reads "198.4 g" for a
    // metric kitchen, though quantityGrams may say 200.
    const weight = isForeign
      ? formatWeight(quantity * mass.grams, system)
      : `${fractionText(quantity)} ${unit.toLowerCase()}`;
    return { household: null, weight, grams };
  }
  // Pieces differ in size, so they get their weight beside them; volumes and pinches do not.
  const weight = measurementDimension(unit) === 'count' ? formatWeight(grams, system) : '';
  return { household: householdText(quantity, unit, system), weight, grams };
}

const EGG = /\beggs?\b/i;
const NOT_WHOLE = /\b(?:whites?|yolks?|noodles?|rolls?|powder|substitute|replacement)\b/i;
const ONLY_EGGS = /^(?:large |whole )?eggs?$/i;
const EGG_UNITS = new Set(['egg', 'eggs', 'whole egg', 'whole eggs', 'count', 'piece', 'pieces']);

/** An ingredient for more or fewer servings. Nobody cracks half an egg. */
export function scaleIngredientForCooking(
  ingredient: Amount & Pick<RecipeIngredient, 'name'>,
  factor = 1,
): { quantityGrams: number; displayQuantity: number | null } {
  const scaled = ingredient.displayQuantity == null ? null : ingredient.displayQuantity * factor;
  const grams = Math.max(0, (ingredient.quantityGrams ?? 0) * factor);
  if (!scaled || scaled <= 0 || !isCountedInEggs(ingredient))
    return { quantityGrams: grams, displayQuantity: scaled };
  const eggs = Math.max(1, Math.round(scaled));
  // The grams follow the rounded eggs: 1.5 eggs of 150 g become 2 eggs of 200 g. The check above
  // keeps the divisor over zero.
  return { quantityGrams: (grams * eggs) / scaled, displayQuantity: eggs };
}

function isCountedInEggs({ name, displayUnit }: Amount & { name: string }) {
  if (!EGG.test(name) || NOT_WHOLE.test(name)) return false;
  const unit = unitKey(displayUnit);
  // Without a unit the name must be nothing but eggs, as a number before a longer name may count
  // something else.
  return unit ? EGG_UNITS.has(unit) || COUNT_QUALIFIERS.has(unit) : ONLY_EGGS.test(name.trim());
}
