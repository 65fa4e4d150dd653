import { guessAisle } from '@corvanta/shared/src/meals/guessAisle';
import { measurementDimension } from '@corvanta/shared/src/meals/kitchenMeasure';
import type { PantryItem } from '@corvanta/shared/src/meals/PantryItem';

const NEXT = /[,;\n]|\band\b|\bwith\b|\bor\b/i;
const ITEM = /^(?:(?<amount>\d+(?:[.,]\d+)?)\s*)?(?:(?<unit>fl oz|\p{L}+)\s+(?:of\s+)?)?(?<name>.+)$/iu;
const CONTAINERS =
  /^(?:bags?|bottles?|box(?:es)?|bunch(?:es)?|cans?|cartons?|jars?|loaf|loaves|packs?|slices?|cloves?)$/i;

/** The foods that a text names, with their amounts: "500 g rice, 2 eggs and milk". */
export function readFoodList(text: string): PantryItem[] {
  return text.split(NEXT).flatMap((part) => {
    const { amount, unit, name = '' } = ITEM.exec(part.trim())?.groups ?? {};
    const isUnit = unit && (CONTAINERS.test(unit) || measurementDimension(unit) !== 'count');
    const food = isUnit || !unit ? name : `${unit} ${name}`;
    if (guessAisle(food) === 'OTHER') return [];
    return {
      name: food.charAt(0).toUpperCase() + food.slice(1),
      quantity: amount ? Number(amount.replace(',', '.')) : 1,
      unit: isUnit ? unit : null,
    };
  });
}
