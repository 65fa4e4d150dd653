import { dietKey } from '@corvanta/shared/src/food/diets/dietKey';
import { DIET_REFUSALS } from '@corvanta/shared/src/food/diets/dietRefusals.table';
import { truthfulMarks } from '@corvanta/shared/src/food/diets/recipeContents';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { FoodContent } from '@corvanta/shared/src/food/diets/foodContents.table';

export interface DietFacts {
  contents: ReadonlySet<FoodContent>;
  perServing: NonNullable<Recipe['perServingNutrition']>;
}

const hasNone =
  (...refused: readonly FoodContent[]) =>
  ({ contents }: DietFacts) =>
    refused.every((content) => !contents.has(content));
const suits = (diet: keyof typeof DIET_REFUSALS) => hasNone(...DIET_REFUSALS[diet]);

/** Grams of carbohydrates in a serving, without the fiber. */
const netCarbs = ({ perServing: { carbG, fiberG } }: DietFacts) => (carbG ?? 0) - (fiberG ?? 0);

/** The part of the energy that comes from a nutrient with so many kcal in a gram. */
const energyShare = (
  { perServing: { kcal } }: DietFacts,
  grams: number | null | undefined,
  kcalPerGram: number,
) => (kcal ? ((grams ?? 0) * kcalPerGram) / kcal : 0);

const DIETS: Record<string, (facts: DietFacts) => boolean> = {
  Balanced: (facts) => {
    const carbs = energyShare(facts, facts.perServing.carbG, 4);
    return carbs >= 0.3 && carbs <= 0.65 && energyShare(facts, facts.perServing.proteinG, 4) >= 0.1;
  },
  Vegan: suits('Vegan'),
  Vegetarian: suits('Vegetarian'),
  Pescatarian: suits('Pescatarian'),
  'Gluten-free': suits('Gluten-free'),
  'Dairy-free': suits('Dairy-free'),
  Paleo: suits('Paleo'),
  Mediterranean: (facts) =>
    (facts.contents.has('OLIVE_OIL') || facts.contents.has('FISH')) && hasNone('RED_MEAT', 'SUGAR')(facts),
  Keto: (facts) => netCarbs(facts) <= 10 && energyShare(facts, facts.perServing.fatG, 9) >= 0.55,
  'Low-carb': (facts) => energyShare(facts, facts.perServing.carbG, 4) <= 0.26,
  'High-protein': (facts) => energyShare(facts, facts.perServing.proteinG, 4) >= 0.25,
};

/** The diets that a dish suits, by the labels that people choose them by. */
export const dietsThatFit = (facts: DietFacts): string[] =>
  Object.entries(DIETS).flatMap(([diet, fits]) => (fits(facts) ? [diet] : []));

/** Whether a stored recipe fits a diet. More may be known of its foods than when it was saved. */
export function fitsDiet(recipe: Recipe, diet: string): boolean {
  const { rolledDietFlags: dietFlags, rolledAllergens: allergens, ingredients = [] } = recipe;
  const dietTags = (dietFlags ?? []).filter((flag) => dietKey(flag) === dietKey(diet));
  return truthfulMarks({ dietTags, ingredients, allergens, dietFlags }).length > 0;
}
