/*
 * Rebuilds a shopping list from data of unknown shape. The list needs a non-empty id; its lines
 * are read one by one, and gaps in them are filled so that the screen gets complete lines. Fields
 * of the list besides id and items pass through as they came.
 */
import { shoppingAisleEnum } from '../../api/valueSets/shoppingAisleEnum.generated.ts';
import {
  type FieldReaders,
  orNull,
  readFinite,
  readFlag,
  readOneOf,
  readRecordOf,
  readText,
} from '../../utils/fieldReaders.ts';
import { isRecord } from '../../utils/isRecord.ts';
import { guessAisle } from './guessAisle.ts';
import type { ShoppingLine, ShoppingList } from './ShoppingList.ts';

const readLine = readRecordOf<ShoppingLine>({
  itemId: readText,
  name: readText,
  foodItemId: orNull(readText),
  quantity: readFinite,
  unit: orNull(readText),
  aisle: readOneOf(...Object.values(shoppingAisleEnum)),
  checked: readFlag,
  isStaple: readFlag,
} satisfies FieldReaders<ShoppingLine>);

/** A stored or received list. Null for what is none; a line without a name is left out. */
export function asShoppingList(record: unknown): ShoppingList | null {
  if (!isRecord(record) || typeof record.shoppingListId !== 'string' || !record.shoppingListId) return null;
  const items = Array.isArray(record.items) ? record.items.flatMap(toLine) : [];
  return { ...record, shoppingListId: record.shoppingListId, items };
}

function toLine(value: unknown, place: number): ShoppingLine[] {
  const line = readLine(value) as Partial<ShoppingLine> | undefined;
  const name = line?.name?.trim();
  if (!line || !name) return [];
  // The fallback id comes from the place in the incoming array, counted with the lines that are
  // dropped, so reading the same data again gives the same id.
  const { itemId = `line-${place}`, quantity = 1, unit = null, checked = false } = line;
  return [{ ...line, itemId, name, quantity, unit, checked, aisle: line.aisle ?? guessAisle(name) }];
}
