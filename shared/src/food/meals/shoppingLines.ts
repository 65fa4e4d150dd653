import { roundTo } from '../../units/numberText.ts';
import { sameFoodKey } from './foodNameKey.ts';
import { guessAisle } from './guessAisle.ts';
import { unitKey } from './kitchenMeasure.ts';
import type { ShoppingLine, ShoppingList } from './ShoppingList.ts';

/** What is to be bought, before it has a line of its own. */
export type IncomingLine = Pick<ShoppingLine, 'name'> &
  Partial<Pick<ShoppingLine, 'foodItemId' | 'aisle'>> & {
    quantity?: number | null;
    unit?: string | null;
    isStaple?: boolean;
  };

/** Lines of one food in one unit are one line. Grams and pieces can't be added up. */
export const shoppingLineKey = (name: string, unit: string | null | undefined) =>
  `${sameFoodKey(name)}|${unitKey(unit)}`;

const keyOf = ({ name, unit }: ShoppingLine) => shoppingLineKey(name, unit);

export function findShoppingLine(
  list: Pick<ShoppingList, 'items'> | null | undefined,
  name: string,
  unit: string | null,
): ShoppingLine | undefined {
  const key = shoppingLineKey(name, unit);
  return list?.items?.find((line) => keyOf(line) === key);
}

/** Adds to the amounts of what is on the list, which is then to be bought again, and puts the rest below. */
export function mergeShoppingItems(
  lines: readonly ShoppingLine[],
  incoming: readonly IncomingLine[],
  newId: () => string,
): ShoppingLine[] {
  const merged = [...lines];
  const places = new Map(lines.map((line, place) => [keyOf(line), place]));
  for (const item of incoming) {
    const name = item.name.trim();
    if (!name) continue;
    const unit = item.unit?.trim() || null;
    const amount = item.quantity && item.quantity > 0 ? item.quantity : 1;
    const key = shoppingLineKey(name, unit);
    const place = places.get(key);
    const known = place === undefined ? undefined : merged[place];
    if (place !== undefined && known) {
      merged[place] = { ...known, quantity: roundTo(known.quantity + amount, 2), checked: false };
      continue;
    }
    places.set(key, merged.length);
    merged.push({
      itemId: newId(),
      name,
      foodItemId: item.foodItemId ?? null,
      quantity: roundTo(amount, 2),
      unit,
      aisle: item.aisle ?? guessAisle(name),
      checked: false,
      ...(item.isStaple && { isStaple: true }),
    });
  }
  return merged;
}

/** Folds lines of one food and unit into the first of them. */
export function consolidateShoppingLines(lines: readonly ShoppingLine[]): ShoppingLine[] {
  const folded = new Map<string, ShoppingLine>();
  for (const line of lines) {
    const first = folded.get(keyOf(line));
    folded.set(
      keyOf(line),
      first
        ? {
            ...first,
            quantity: roundTo(first.quantity + line.quantity, 2),
            checked: first.checked && line.checked,
          }
        : line,
    );
  }
  return [...folded.values()];
}
