import type { MacroSnapshot } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';

/** A diary entry's nutrients, and what the health platform calls them. */
export const DIETARY_FIELDS = [
  { key: 'kcal', field: 'energy', unit: 'kilocalories', answered: 'inKilocalories' },
  { key: 'proteinG', field: 'protein', unit: 'grams', answered: 'inGrams' },
  { key: 'carbG', field: 'totalCarbohydrate', unit: 'grams', answered: 'inGrams' },
  { key: 'fatG', field: 'totalFat', unit: 'grams', answered: 'inGrams' },
  { key: 'fiberG', field: 'dietaryFiber', unit: 'grams', answered: 'inGrams' },
  { key: 'sugarG', field: 'sugar', unit: 'grams', answered: 'inGrams' },
  { key: 'saturatedFatG', field: 'saturatedFat', unit: 'grams', answered: 'inGrams' },
  { key: 'sodiumMg', field: 'sodium', unit: 'milligrams', answered: 'inMilligrams' },
  { key: 'caffeineMg', field: 'caffeine', unit: 'milligrams', answered: 'inMilligrams' },
] as const satisfies { key: keyof MacroSnapshot; field: string; unit: string; answered: string }[];

export type DietaryKey = (typeof DIETARY_FIELDS)[number]['key'];

/** The four that an entry always has. A 0 of them says nothing. */
export const MACROS: readonly DietaryKey[] = ['kcal', 'proteinG', 'carbG', 'fatG'];
