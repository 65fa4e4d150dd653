import { roundTo } from '../../../units/numberText.ts';
import type { DiaryEntry } from './DiaryEntry.ts';

/** How much was eaten, in the unit in which it was entered. Null for typed calories, which have no amount. */
export function entryQuantity({ servingQuantity, servingUnit, quantityGrams }: DiaryEntry) {
  if (servingQuantity && servingUnit) return { quantity: servingQuantity, unit: servingUnit };
  return quantityGrams ? { quantity: quantityGrams, unit: 'g' } : null;
}

const NUTRIENT = /^kcal$|G$|Mg$/;

/** The same food in another amount, with as much more or less of everything in it. */
export function resizeEntry(entry: DiaryEntry, quantity: number): DiaryEntry {
  const before = entryQuantity(entry);
  if (!before || !(quantity > 0)) return entry;
  const share = quantity / before.quantity;
  const resized = Object.entries(entry.macroSnapshot ?? {}).map(([field, value]) => [
    field,
    typeof value === 'number' && NUTRIENT.test(field) ? roundTo(value * share, 3) : value,
  ]);
  return {
    ...entry,
    ...(entry.servingQuantity && { servingQuantity: quantity }),
    quantityGrams: roundTo((entry.quantityGrams ?? 0) * share, 3),
    macroSnapshot: Object.fromEntries(resized),
  };
}
