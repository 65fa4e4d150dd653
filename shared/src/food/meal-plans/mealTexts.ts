/*
 * Turns the parts of a plan into phrases to show: names of plans, options and meals, and the
 * amount of an item. Names and counts are passed as values into phrases, so that the wording
 * around them can be translated. Copies are unwrapped one mark at a time, and amounts depend on
 * the item's kind and unit.
 */
import { dishName, type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';
import { mealSlotLabel } from '../nutrition/mealSlots.ts';
import { roundTo } from '../../units/numberText.ts';
import type { MealPlanItem, MealPlanLibrary, MealPlanMeal, MealPlanOption } from './MealPlanDocument.ts';
import { itemGrams } from './planTotals.ts';

/**
 * An unknown selection falls back to the first option. A meal without options stands in for one
 * itself, with its own items and notes.
 */
export const selectedOption = (meal: MealPlanMeal): Pick<MealPlanOption, 'items' | 'label' | 'notes'> =>
  meal.options.find(({ id }) => id === meal.selectedOptionId) ?? meal.options[0] ?? { ...meal, label: null };

export const mealName = ({ customName, slot }: Pick<MealPlanMeal, 'customName' | 'slot'>): Phrase =>
  customName ? phraseFromData(customName) : mealSlotLabel(slot);

/**
 * The leading space belongs to it, because nameCopy cuts off exactly this length. "Cut (copy)
 * (copy)" is unwrapped twice down to "Cut".
 */
const COPY = ' (copy)';

/** A copy is stored as "Cut (copy)", and read in the person's language behind the name that `say` gives the original. */
const nameCopy = (name: string, say: (name: string) => Phrase): Phrase =>
  name.endsWith(COPY)
    ? phrase('{name} (copy)', { name: nameCopy(name.slice(0, -COPY.length), say) })
    : say(name);

export const planName = (name: string): Phrase => nameCopy(name, dishName);

export const optionName = (label: string): Phrase => nameCopy(label, (name) => phrase('{name}', { name }));

/**
 * Only exactly 1 is singular, so half a serving takes the plural.
 */
const servings = (count: number) =>
  count === 1 ? phrase('1 serving') : phrase('{count} servings', { count: roundTo(count, 2) });

/** How much of an item there is, or null for a note. */
export function itemAmountLabel(item: MealPlanItem, library: MealPlanLibrary): Phrase | null {
  const { quantity } = item;
  switch (item.kind) {
    case 'RECIPE':
      return servings(quantity);
    case 'QUICK_ADD':
      return quantity === 1
        ? phrase('Quick add')
        : phrase('{count}x quick add', { count: roundTo(quantity, 2) });
    case 'NOTE':
      return null;
    case 'FOOD':
      // Grams and ounces are amounts by themselves and return before the weight is looked up. Only
      // servings get as far as that check.
      if (item.unit === 'GRAM') return phrase('{grams} g', { grams: Math.round(quantity) });
      if (item.unit === 'OUNCE') return phrase('{ounces} oz', { ounces: roundTo(quantity, 2) });
      if (itemGrams(item, library) === null) return phrase('Set an amount');
      // The food may be missing from the library, and then the count stands without a serving
      // label.
      return withServing(servings(quantity), library.foods[item.snapshotKey]?.servingLabel);
  }
}

/**
 * A missing or empty label adds no brackets.
 */
const withServing = (amount: Phrase, serving: string | null | undefined) =>
  serving ? phrase('{amount} ({serving})', { amount, serving }) : amount;
