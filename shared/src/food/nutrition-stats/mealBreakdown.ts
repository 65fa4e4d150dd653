import type { EatenEntry } from '../nutrition/diary/DiaryEntry.ts';
import { entryMacros } from '../nutrition/diary/entryMacros.ts';
import { MEAL_SLOTS } from '../nutrition/mealSlots.ts';
import { type DayTotal, isCompleteDay } from './dayTotals.ts';

export interface MealShare {
  /** A meal's key, or "OTHER". */
  slot: string;
  kcalPerDay: number;
  /** Of all that is eaten, from 0 to 1. */
  share: number;
}

const SLOTS: readonly string[] = [...MEAL_SLOTS.map(({ key }) => key), 'OTHER'];

/** How an average day's energy is spread over its meals. */
export function mealBreakdown(
  entries: readonly EatenEntry[],
  days: readonly DayTotal[],
  targetKcal: number,
): MealShare[] {
  const counted = new Set(days.filter((day) => isCompleteDay(day, targetKcal)).map(({ date }) => date));
  const bySlot = new Map<string, number>();
  let total = 0;
  for (const entry of entries) {
    if (!counted.has(entry.entryDate)) continue;
    const meal = (entry.mealSlot ?? 'SNACK').toUpperCase();
    const slot = SLOTS.includes(meal) ? meal : 'OTHER';
    const { kcal } = entryMacros(entry);
    bySlot.set(slot, (bySlot.get(slot) ?? 0) + kcal);
    total += kcal;
  }
  if (total <= 0) return [];
  return SLOTS.flatMap((slot) => {
    const kcal = bySlot.get(slot) ?? 0;
    return kcal > 0 ? [{ slot, kcalPerDay: kcal / counted.size, share: kcal / total }] : [];
  });
}
