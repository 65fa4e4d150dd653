import type { DiaryMeal } from '@corvanta/shared/src/nutrition/buildDiaryDay';
import { MEAL_SLOTS } from '@corvanta/shared/src/nutrition/mealSlots';
import type { PhotoScan } from '#/features/food/meal-tray/photoScans';
import type { DayMeal } from './diaryRows';

/** The day's meals, eaten or not. An entry may belong to none of them and shows all the same. */
export function mealsOfDay(eaten: readonly DiaryMeal[], scans: readonly PhotoScan[], day: string): DayMeal[] {
  const scansOf = (mealSlot: string) =>
    scans.filter(({ meal }) => meal?.date === day && meal.mealSlot === mealSlot);
  const slots = new Set([...MEAL_SLOTS.map(({ key }) => key), ...eaten.map(({ mealSlot }) => mealSlot)]);
  return [...slots].map((mealSlot) => ({
    mealSlot,
    entries: eaten.find((meal) => meal.mealSlot === mealSlot)?.entries ?? [],
    scans: scansOf(mealSlot),
  }));
}
