import { dateForDayIndex } from '@corvanta/shared/src/food/meal-plans/planDates';
import type { MealPlanDocument, MealPlanItem } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { selectedOption } from '@corvanta/shared/src/food/meal-plans/mealTexts';
import { itemGrams } from '@corvanta/shared/src/food/meal-plans/planTotals';
import { scaleIngredientForCooking } from '@corvanta/shared/src/food/meals/ingredientAmounts';
import { sameFoodKey } from '@corvanta/shared/src/food/meals/foodNameKey';
import {
  asKitchenMeasure,
  measurementDimension,
  unitKey,
} from '@corvanta/shared/src/food/meals/kitchenMeasure';
import { VOLUME_UNITS } from '@corvanta/shared/src/food/meals/kitchenUnits.table';
import { type IncomingLine, mergeShoppingItems } from '@corvanta/shared/src/food/meals/shoppingLines';
import type { ShoppingLine, ShoppingList } from '@corvanta/shared/src/food/meals/ShoppingList';
import { roundTo } from '@corvanta/shared/src/units/numberText';

/** What most kitchens have. */
const STAPLES =
  /^(table |sea |kosher )?salt$|\b(pepper|oil|vinegar|water|cumin|paprika|oregano|basil, dried|cinnamon|turmeric|baking (powder|soda)|spice|seasoning)\b/i;
const isStaple = (name: string) => STAPLES.test(name) && !/bell pepper|chili pepper/i.test(name);

interface Range {
  from: number;
  to: number;
}

type Ids = Pick<ShoppingList, 'shoppingListId'> & { newId: () => string };

/** What the meals of some days need that nobody has eaten yet. */
export function shopForPlan(
  plan: MealPlanDocument,
  { from, to }: Range,
  { shoppingListId, newId }: Ids,
): Pick<ShoppingList, 'shoppingListId' | 'items' | 'planWindowFrom' | 'planWindowTo'> {
  const meals = plan.days.slice(from, to + 1).flatMap((day) => day.meals.filter(({ logged }) => !logged));
  const lines = meals.flatMap((meal) => selectedOption(meal).items).flatMap((item) => linesOf(item, plan));
  const [first, last] = [
    dateForDayIndex(plan, from),
    dateForDayIndex(plan, Math.min(to, plan.days.length - 1)),
  ];
  return {
    shoppingListId,
    items: mergeShoppingItems([], joinVolumes(lines), newId).map(asBought),
    ...(first && last && { planWindowFrom: first, planWindowTo: last }),
  };
}

const SPOON_ML = 15;
const MOST_SPOONS = 8;

/** Spoons and cups of one food become one amount, in the largest measure that a recipe takes it by. */
function joinVolumes(lines: readonly IncomingLine[]): IncomingLine[] {
  const isVolume = ({ unit }: IncomingLine) => VOLUME_UNITS.has(unitKey(unit));
  const mlOf = ({ unit }: IncomingLine) => VOLUME_UNITS.get(unitKey(unit))?.ml ?? 0;
  const byFood = Map.groupBy(lines.filter(isVolume), ({ name }) => sameFoodKey(name));
  const joined = [...byFood.values()].flatMap((same): IncomingLine[] => {
    const [largest] = same.toSorted((a, b) => mlOf(b) - mlOf(a));
    if (!largest) return [];
    const ml = same.reduce((sum, line) => sum + (line.quantity ?? 0) * mlOf(line), 0);
    // Nobody buys oil by 35 spoons.
    const measure = mlOf(largest) <= SPOON_ML && ml >= MOST_SPOONS * SPOON_ML ? 'cup' : (largest.unit ?? '');
    const [quantity, unit] = asKitchenMeasure(ml / (VOLUME_UNITS.get(unitKey(measure))?.ml ?? 1), measure);
    return [{ ...largest, quantity, unit }];
  });
  return [...lines.filter((line) => !isVolume(line)), ...joined];
}

/** No shop sells five eighths of a clove, and no scale shows a third of a gram. */
const asBought = (line: ShoppingLine): ShoppingLine =>
  line.unit === 'g' || ['count', 'gesture'].includes(measurementDimension(line.unit))
    ? { ...line, quantity: Math.ceil(roundTo(line.quantity, 1)) }
    : line;

function linesOf(item: MealPlanItem, { library }: MealPlanDocument): IncomingLine[] {
  if (item.kind === 'FOOD') {
    const food = library.foods[item.snapshotKey];
    const grams = itemGrams(item, library);
    if (!food) return [];
    return [
      {
        name: food.name,
        foodItemId: food.foodItemId,
        quantity: grams ?? item.quantity,
        unit: grams === null ? null : 'g',
      },
    ];
  }
  const recipe = item.kind === 'RECIPE' ? library.recipes[item.snapshotKey] : undefined;
  return (recipe?.ingredients ?? []).map((ingredient) => {
    const factor = item.quantity / (recipe?.baseServings || 1);
    const { quantityGrams, displayQuantity } = scaleIngredientForCooking(ingredient, factor);
    const isCounted = displayQuantity !== null && Boolean(ingredient.displayUnit);
    return {
      name: ingredient.name,
      foodItemId: ingredient.foodItemId ?? null,
      quantity: isCounted ? displayQuantity : Math.round(quantityGrams),
      unit: isCounted ? (ingredient.displayUnit ?? null) : 'g',
      isStaple: isStaple(ingredient.name),
    };
  });
}
