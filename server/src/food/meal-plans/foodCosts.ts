import type { ShoppingAisleEnum } from '@corvanta/shared/src/api/valueSets/shoppingAisleEnum.generated';
import type { MealPlanCostTier } from '@corvanta/shared/src/food/meal-plans/costTiers';
import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { selectedOption } from '@corvanta/shared/src/food/meal-plans/mealTexts';
import { guessAisle } from '@corvanta/shared/src/food/meals/guessAisle';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';

/** Dollars for a kilogram, by words in a food's name. The first that fits counts. */
const PRICES: readonly (readonly [words: RegExp, perKg: number])[] = [
  [/saffron|truffle|vanilla/i, 300],
  [/salmon|tuna|cod|halibut|shrimp|prawn|scallop|lobster/i, 28],
  [/steak|beef|lamb|veal/i, 22],
  [/pine nuts?|pistachio|macadamia|cashew|pecan|walnut|almond/i, 20],
  [/parmesan|feta|halloumi|mozzarella|cheddar|cheese/i, 15],
  [/chicken|turkey|pork|bacon|ham|sausage/i, 10],
  [/berr(y|ies)|avocado|asparagus/i, 9],
  [/olive oil/i, 11],
  [/protein powder/i, 32],
  [/tofu|tempeh|hummus/i, 7],
  [/eggs?\b/i, 6],
  [/lentils?|beans?|chickpeas?|oats?|rice|pasta|flour|potato|cabbage|carrot|onion/i, 2.6],
];

const USUAL: Partial<Record<ShoppingAisleEnum, number>> = { PRODUCE: 4, DAIRY: 5, MEAT_FISH: 14, BAKERY: 5 };
const OTHER = 6;

const priceOf = (name: string) =>
  PRICES.find(([words]) => words.test(name))?.[1] ?? USUAL[guessAisle(name)] ?? OTHER;

type Cooked = Pick<Recipe, 'ingredients' | 'servings'>;

/** What the ingredients of a serving cost, roughly. */
export const costOfServing = ({ ingredients = [], servings = 1 }: Cooked) =>
  ingredients.reduce((sum, { name, quantityGrams }) => sum + (quantityGrams / 1000) * priceOf(name), 0) /
  (servings > 0 ? servings : 1);

const DEAR = 15;
const CHEAP = 8;

/** Which band a plan's average day falls into, or null for one without food. */
export function costTierOf({ days, library }: MealPlanDocument): MealPlanCostTier | null {
  const costs = days
    .map((day) =>
      day.meals
        .flatMap((meal) => selectedOption(meal).items)
        .reduce((sum, item) => {
          if (item.kind === 'FOOD') {
            const food = library.foods[item.snapshotKey];
            const grams =
              item.unit === 'SERVING' ? item.quantity * (food?.servingSizeG ?? 100) : item.quantity;
            return sum + (grams / 1000) * priceOf(food?.name ?? '');
          }
          const recipe = item.kind === 'RECIPE' && library.recipes[item.snapshotKey];
          if (!recipe) return sum;
          const { ingredients, baseServings: servings } = recipe;
          return sum + item.quantity * costOfServing({ ingredients, servings });
        }, 0),
    )
    .filter((cost) => cost > 0);
  if (costs.length === 0) return null;
  const average = costs.reduce((sum, cost) => sum + cost, 0) / costs.length;
  return average < CHEAP ? 1 : average <= DEAR ? 2 : 3;
}
