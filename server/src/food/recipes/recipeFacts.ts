/*
 * Works out what a recipe's ingredients say about it, for stored recipes and the library alike.
 * Each ingredient is looked up once through the function that the caller gives. The foods and
 * scaled amounts stay in lists with the same order as the ingredients, and nutrients, allergens
 * and diets are drawn from these.
 */
import type { Recipe, RecipeIngredient } from '@corvanta/shared/src/food/meals/Recipe';
import type { Macros } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { scaleSnapshot } from '@corvanta/shared/src/food/nutrition/scaleSnapshot';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { allergensAmong, contentsOf } from '@corvanta/shared/src/food/diets/foodContents';
import { type DietFacts, dietsThatFit } from './recipeDiets.ts';

type Facts = Pick<Recipe, 'ingredients' | 'perServingNutrition' | 'rolledAllergens' | 'rolledDietFlags'>;

const NUTRIENTS = [
  'kcal',
  'proteinG',
  'carbG',
  'fatG',
  'fiberG',
  'sugarG',
  'saturatedFatG',
  'sodiumMg',
] as const;

/** What follows from a recipe's ingredients: nutrients, allergens, and the diets that it fits. */
export function workOutFacts(
  { ingredients = [], servings = 1 }: Pick<Recipe, 'ingredients' | 'servings'>,
  findFood: (ingredient: RecipeIngredient) => FoodSnapshot | undefined,
): Facts {
  // Servings of 0 or less count as one, which keeps the division below sound.
  const portions = servings > 0 ? servings : 1;
  const foods = ingredients.map((ingredient) => findFood(ingredient));
  const amounts = ingredients.map(({ quantityGrams }, place) => {
    const food = foods[place];
    return food ? scaleSnapshot(food, quantityGrams) : null;
  });
  const perServing = Object.fromEntries(
    NUTRIENTS.map((nutrient) => {
      // Unknown values are left out and not taken for 0. With 3 g of fiber in one food, none known
      // in another and 2 servings, the result is 1.5 g. It is null only if no food has a value.
      const known = amounts.flatMap((amount) => amount?.[nutrient] ?? []);
      const total = known.reduce((sum, amount) => sum + amount, 0);
      return [nutrient, known.length > 0 ? roundTo(total / portions, 1) : null];
    }),
  ) as DietFacts['perServing'];
  // Both the ingredient's name and that of its food are read, as either may tell of a content that
  // the other doesn't.
  const names = ingredients.flatMap(({ name }, place) => [name, foods[place]?.name ?? []].flat());
  const contents = contentsOf(names);
  // Without ingredients there are no diets either: a check for refused contents would pass on an
  // empty dish.
  return {
    ingredients: ingredients.map((ingredient, place) => ({
      ...ingredient,
      macros: toMacros(amounts[place]),
    })),
    perServingNutrition: perServing,
    rolledAllergens: allergensAmong(contents),
    // Nobody can say whom an unknown food suits.
    rolledDietFlags:
      foods.includes(undefined) || foods.length === 0 ? [] : dietsThatFit({ contents, perServing }),
  };
}

const toMacros = (amount: Macros | null | undefined): Macros | null =>
  amount
    ? {
        kcal: amount.kcal ?? null,
        proteinG: amount.proteinG ?? null,
        carbG: amount.carbG ?? null,
        fatG: amount.fatG ?? null,
      }
    : null;
