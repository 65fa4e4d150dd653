import { sameFoodKey } from './foodNameKey.ts';
import { unitKey } from './kitchenMeasure.ts';
import { MASS_UNITS } from './kitchenUnits.table.ts';
import type { PantryItem } from './PantryItem.ts';
import { consolidateShoppingLines } from './shoppingLines.ts';
import type { ShoppingLine } from './ShoppingList.ts';

interface PantryCounts {
  /** Lines that the pantry made smaller, or unnecessary. */
  adjustedLineCount: number;
  /** Those that left the list. */
  fullyCoveredLineCount: number;
  /** Lines of foods in the pantry whose amounts are no weights. */
  unresolvedMatchedLineCount: number;
}

export interface PantrySubtraction extends PantryCounts {
  items: ShoppingLine[];
  changed: boolean;
}

type PantryIndex = ReadonlyMap<string, PantryItem>;

/** Less than anybody weighs. */
const NOTHING_G = 0.005;

export function buildPantryIndex(items: readonly PantryItem[]): PantryIndex {
  // The first of two equal names counts.
  return new Map(items.toReversed().map((item) => [sameFoodKey(item.name), item]));
}

export const matchPantryItem = (index: PantryIndex, name: string) => index.get(sameFoodKey(name));

const gramsPerUnit = (unit: string | null | undefined) => MASS_UNITS.get(unitKey(unit))?.grams;

/** Null for what is not weighed, and for an unknown amount. */
export function massInGrams(quantity: number | null | undefined, unit: string | null | undefined) {
  const grams = gramsPerUnit(unit);
  return grams && quantity != null ? quantity * grams : null;
}

export function gramsInUnit(grams: number, unit: string | null | undefined) {
  const perUnit = gramsPerUnit(unit);
  return perUnit ? grams / perUnit : null;
}

/** Takes what is at home off the list, spending each food from the top. Only weights can be taken from each other. */
export function subtractMassPantryFromShoppingItems(
  lines: readonly ShoppingLine[],
  pantry: readonly PantryItem[],
): PantrySubtraction {
  const index = buildPantryIndex(pantry);
  const left = new Map<PantryItem, number>();
  const counts: PantryCounts = {
    adjustedLineCount: 0,
    fullyCoveredLineCount: 0,
    unresolvedMatchedLineCount: 0,
  };
  const kept = lines.flatMap((line) => {
    const item = matchPantryItem(index, line.name);
    if (!item) return line;
    const needed = massInGrams(line.quantity, line.unit);
    const available = left.get(item) ?? massInGrams(item.quantity, item.unit);
    if (needed === null || available === null) {
      counts.unresolvedMatchedLineCount++;
      return line;
    }
    const used = Math.min(needed, available);
    left.set(item, Math.max(0, available - used));
    if (used <= 0) return line;
    counts.adjustedLineCount++;
    if (needed - used <= NOTHING_G) {
      counts.fullyCoveredLineCount++;
      return [];
    }
    return { ...line, quantity: gramsInUnit(needed - used, line.unit) ?? line.quantity };
  });
  const items = consolidateShoppingLines(kept);
  return { items, changed: counts.adjustedLineCount > 0 || items.length < kept.length, ...counts };
}
