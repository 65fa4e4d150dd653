import type { RecipeMealSlotsEnum } from '@corvanta/shared/src/api/valueSets/recipeMealSlotsEnum.generated';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';

/** What dishes are called that people have at a time of the day. */
const NAMES: Readonly<Record<RecipeMealSlotsEnum, RegExp>> = {
  breakfast:
    /\b(breakfast|brunch|pancakes?|waffles?|crepes?|oats?|oatmeal|porridge|granola|muesli|cereal|omelet(te)?s?|frittata|scrambled?|eggs|shakshuka|smoothies?|(french )?toast|bagels?|croissants?|parfait|chia|muffins?|desayuno|hotcakes?|tortitas|avena|licuado|huevos?)\b/i,
  lunch:
    /\b(lunch|salads?|sandwich(es)?|wraps?|soups?|bowls?|toast|quiche|frittata|burritos?|pitas?|paninis?|almuerzo|ensaladas?|sopas?|bocadillos?|tortas?)\b/i,
  dinner:
    /\b(dinner|supper|curry|pasta|spaghetti|lasagn[ae]|risotto|stews?|roast|chili|casserole|stir[- ]fry|steaks?|burgers?|pizzas?|tacos?|bake|traybake|noodles|soups?|cena|guisos?|estofados?|fideos|sopas?)\b/i,
  snack:
    /\b(snacks?|bars?|bites|balls|cookies?|brownies?|muffins?|dips?|hummus|guacamole|crackers|popcorn|shakes?|smoothies?|trail mix|puddings?|cakes?|merienda|galletas?|barritas?|bolitas)\b/i,
};

/** A dish with less is none for the evening. */
const LEAST_MEAL_KCAL = 250;

/** When a dish is eaten: as its author says, or else as its name and its energy tell. */
export function mealSlotsOf({ mealSlots = [], name = '', perServingNutrition }: Recipe): readonly string[] {
  if (mealSlots.length > 0) return mealSlots;
  const named = Object.entries(NAMES).flatMap(([slot, words]) => (words.test(name) ? [slot] : []));
  if (named.length > 0) return named;
  const { kcal } = perServingNutrition ?? {};
  return kcal && kcal < LEAST_MEAL_KCAL ? ['snack'] : ['lunch', 'dinner'];
}
