import { measurementDimension } from './kitchenMeasure.ts';

export interface FoodLine {
  name: string;
  quantity: number | null;
  unit: string | null;
}

const LINE =
  /^(?:(?:(?<whole>\d+)\s+)?(?:(?<over>\d+)\/(?<under>[1-9]\d*)|(?<amount>\d+(?:[.,]\d+)?))\s*)?(?:(?<unit>fl oz|\p{L}+)\s+(?:of\s+)?)?(?<name>.+)$/iu;
const CONTAINER =
  /^(?:bags?|bottles?|box(?:es)?|bulbs?|bunch(?:es)?|cans?|cartons?|cloves?|jars?|loaf|loaves|packs?|slices?|tins?)$/i;

/** A food as people write it down: "2 l milk", "1/2 cup of sugar", "eggs". */
export function readFoodLine(text: string): FoodLine {
  const { whole, over, under, amount, unit, name = '' } = LINE.exec(text.trim())?.groups ?? {};
  const isUnit = unit && (CONTAINER.test(unit) || measurementDimension(unit) !== 'count');
  const food = isUnit || !unit ? name : `${unit} ${name}`;
  const part = over ? Number(over) / Number(under) : amount ? Number(amount.replace(',', '.')) : null;
  return {
    name: food.charAt(0).toUpperCase() + food.slice(1),
    quantity: part === null ? null : Number(whole ?? 0) + part,
    unit: isUnit ? unit : null,
  };
}
