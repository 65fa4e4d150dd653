/*
 * Measures how long the search for the best build takes over 200 generated dishes. The dishes are
 * computed from their number, so each run works on the same data.
 */
import type { BenchJob } from '../../../../scripts/benchJob.ts';
import { bestFittingBuild } from './bestFittingBuild.ts';
import type { BuilderMenu } from './BuilderMenu.ts';
import { noMacros } from '../nutrition/diary/entryMacros.ts';

/**
 * Ids of the ingredients: 0 is the base, 1 is always included, and 2 to 23 are spread over four
 * groups by their remainder.
 */
const NUMBERS = Array.from({ length: 24 }, (_, number) => number);

/**
 * Each group starts with one of its three portions taken. The first round thus has 23 changes to
 * try: 22 options and the double base. Calories vary with the dish: part 5 of dish 10 has 20 +
 * (195 % 150) = 65.
 */
const dish = (number: number): BuilderMenu => ({
  brand: { slug: 'acme', name: 'Acme', color: null, iconUrl: null },
  item: {
    sourceId: String(number),
    name: `Dish ${number}`,
    imageUrl: null,
    baseIngredientSourceId: '0',
    baseModifierSourceIds: ['double'],
    alwaysIncludedIngredientSourceIds: ['1'],
    optionGroups: [0, 1, 2, 3].map((group) => ({
      sourceId: `g${group}`,
      name: `Group ${group}`,
      most: 3,
      options: NUMBERS.slice(2)
        .filter((option) => option % 4 === group)
        .map((option) => ({ ingredientSourceId: String(option), isDefault: option < 6, available: true })),
    })),
  },
  ingredients: NUMBERS.map((one) => ({
    sourceId: String(one),
    name: `Part ${one}`,
    panel: { ...noMacros(), kcal: 20 + ((one * 37 + number) % 150), proteinG: one, carbG: 8, fatG: one % 9 },
    portionGrams: 50,
  })),
  modifiers: [{ sourceId: 'double', name: 'Double', factor: 2, onTheSide: false }],
  defaultSelections: ['2', '3', '4', '5'].map((ingredientSourceId) => ({ ingredientSourceId })),
  revision: 1,
});

function timeOfMenu(): number {
  const dishes = Array.from({ length: 200 }, (_, number) => dish(number));
  // The clock starts once the dishes exist, so building them isn't counted.
  const started = performance.now();
  for (const one of dishes) bestFittingBuild(one, { kcal: 900, protein: 60, carb: 80, fat: 30 }, 'LOSE');
  return performance.now() - started;
}

export const jobs: BenchJob[] = [
  {
    name: 'the best builds of 200 dishes for what is left of the day, in ms',
    atMost: 100,
    run: () => Promise.resolve(timeOfMenu()),
  },
];
