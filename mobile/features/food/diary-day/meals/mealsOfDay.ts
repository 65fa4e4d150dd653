import type { DiaryMeal } from '@corvanta/shared/src/food/nutrition/diary/buildDiaryDay';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { MEAL_SLOTS } from '@corvanta/shared/src/food/nutrition/mealSlots';
import type { PhotoScan } from '#/features/food/meal-tray/photoScans';
import type { DayMeal } from './diaryRows';

interface Day {
  day: string;
  scans?: readonly PhotoScan[] | undefined;
  dayBefore?: readonly DiaryEntry[] | undefined;
}

/** The day's meals, eaten or not. An entry may belong to none of them and shows all the same. */
export function mealsOfDay(eaten: readonly DiaryMeal[], { day, scans = [], dayBefore = [] }: Day): DayMeal[] {
  const slots = new Set([...MEAL_SLOTS.map(({ key }) => key), ...eaten.map(({ mealSlot }) => mealSlot)]);
  return [...slots].map((mealSlot) => ({
    mealSlot,
    entries: eaten.find((meal) => meal.mealSlot === mealSlot)?.entries ?? [],
    scans: scans.filter(({ meal }) => meal?.date === day && meal.mealSlot === mealSlot),
    dayBefore: dayBefore.filter((entry) => entry.mealSlot === mealSlot),
  }));
}
