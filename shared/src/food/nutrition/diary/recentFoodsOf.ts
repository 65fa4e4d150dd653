/*
 * Derives the foods somebody ate from their diary entries alone. Each entry is turned back into a
 * food with values per 100 g, the results are sorted newest first and then grouped by `foodKey`.
 * The newest entry of a group supplies the food and its last serving, the others only raise the
 * use count.
 */
import { groupBy } from '../../../utils/groupBy.ts';
import type { DiaryEntry, MacroSnapshot } from './DiaryEntry.ts';
import { foodKey } from '../foodKey.ts';
import type { FoodSnapshot } from '../FoodSnapshot.ts';
import { per100gFields } from '../per100gFields.ts';
import type { RecentFood } from './RecentFood.ts';
import { toFoodSnapshot } from '../toFoodSnapshot.ts';

/** The foods of a diary, the last one first: what another device logged is known here, too. */
export function recentFoodsOf(entries: readonly DiaryEntry[]): RecentFood[] {
  const eaten = entries
    .flatMap((entry) => {
      const food = toFood(entry);
      // A missing or unreadable time becomes 0, which sorts the entry last instead of breaking the
      // comparison with NaN.
      return food ? [{ entry, food, time: Date.parse(entry.loggedAt ?? '') || 0 }] : [];
    })
    .toSorted((a, b) => b.time - a.time);
  // Relies on the sort above: the first of each group is taken as the latest.
  return [...groupBy(eaten, ({ food }) => foodKey(food))].flatMap(([key, [last, ...earlier]]) => {
    if (!last) return [];
    const { quantityGrams = 0, servingQuantity = null, servingUnit } = last.entry;
    const isWeighed = servingUnit === 'g' || servingUnit === 'oz';
    return {
      key,
      food: last.food,
      lastUsedTime: last.time,
      useCount: earlier.length + 1,
      lastServing: {
        grams: quantityGrams,
        quantity: servingQuantity,
        unit: isWeighed ? servingUnit : 'serving',
        servingLabel: last.food.servingLabel,
      },
    };
  });
}

/** Null for recipes and quick entries, which have no weight. */
function toFood(entry: DiaryEntry): FoodSnapshot | null {
  const { quantityGrams: grams = 0, servingQuantity, servingUnit, macroSnapshot: eaten } = entry;
  // Weight is the divisor below, so 0 must not get through.
  if (!eaten?.name || !(grams > 0)) return null;
  // 140 kcal in 56 g gives 250 per 100 g. Nutrients that aren't numbers stay null, not 0.
  const per100g = (field: keyof MacroSnapshot) => {
    const amount = eaten[field];
    return typeof amount === 'number' ? (amount * 100) / grams : null;
  };
  // Only a named unit tells what one serving weighs: 2 "slice" at 56 g become "1 slice" of 28 g.
  const isNamed = servingQuantity && servingUnit && !['serving', 'g', 'oz'].includes(servingUnit);
  return toFoodSnapshot({
    foodItemId: entry.foodItemId ?? null,
    offFoodId: entry.offFoodId ?? null,
    customFoodId: entry.customFoodId ?? null,
    name: eaten.name,
    brand: eaten.brand ?? null,
    servingSizeG: isNamed ? grams / servingQuantity : null,
    servingLabel: isNamed ? `1 ${servingUnit}` : null,
    ...per100gFields(per100g),
    isCustom: Boolean(entry.customFoodId),
  });
}
