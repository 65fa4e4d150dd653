import { randomUUID } from 'node:crypto';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { MEAL_SLOTS, type MealSlotKey } from '@corvanta/shared/src/food/nutrition/mealSlots';
import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import { toFoodEntry } from '@corvanta/shared/src/food/nutrition/diary/toFoodEntry';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { getFoodCatalogue } from '../food/foods/foodCatalogue.ts';
import { USUAL_MEALS, type UsualMeal, WEEKEND_TREATS } from './usualMeals.table.ts';

interface History {
  days: number;
  startKg: number;
  /** How much lighter the person has become. */
  lostKg: number;
  nowMs: number;
}

interface Eaten {
  entries: DiaryEntry[];
  weighIns: WeightLogEntry[];
  target: NutritionTarget & { nutritionTargetId: string };
}

const MEAL_TIMES: Record<MealSlotKey, [hour: number, minute: number]> = {
  BREAKFAST: [7, 40],
  LUNCH: [12, 30],
  DINNER: [19, 10],
  SNACK: [16, 0],
};

/** Two weeks of holidays a year, and now and then a day. */
const isForgotten = (daysAgo: number) => Math.abs((daysAgo % 365) - 207) < 7 || daysAgo % 41 === 17;
/** Some days end with breakfast. */
const isGivenUp = (daysAgo: number) => daysAgo % 29 === 11;

/** The diary of a person who slowly loses weight, up to today's breakfast, with their weigh-ins and plan. */
export function foodHistory({ days, startKg, lostKg, nowMs }: History): Eaten {
  const foods = new Map(getFoodCatalogue().map(({ food }) => [food.name, food]));
  const entries: DiaryEntry[] = [];
  const weighIns: WeightLogEntry[] = [];
  for (let daysAgo = days - 1; daysAgo >= 0; daysAgo -= 1) {
    const at = (hour: number, minute: number) => {
      const moment = new Date(nowMs);
      moment.setDate(moment.getDate() - daysAgo);
      moment.setHours(hour, minute, 0, 0);
      return moment;
    };
    if (daysAgo % 3 === 1) {
      const weightKg = startKg - lostKg * (1 - daysAgo / days) + 0.5 * wobble(daysAgo);
      const recordedAt = at(7, 5).toISOString();
      weighIns.push({ id: randomUUID(), weightKg: roundTo(weightKg, 1), recordedAt, source: 'MANUAL' });
    }
    if (isForgotten(daysAgo)) continue;
    for (const { key: mealSlot } of MEAL_SLOTS) {
      if (mealSlot !== 'BREAKFAST' && (daysAgo === 0 || isGivenUp(daysAgo))) continue;
      const date = at(...MEAL_TIMES[mealSlot]);
      for (const [name, servings] of mealOf(mealSlot, daysAgo, date)) {
        const food = foods.get(name);
        if (!food) throw new Error(`The catalogue has no "${name}".`);
        entries.push(eat(food, servings, mealSlot, date));
      }
    }
  }
  return { entries, weighIns, target: { ...TARGET, nutritionTargetId: randomUUID() } };
}

/** Nobody is equally strict all year. */
const seasonOf = (daysAgo: number) =>
  (['usual', 'strict', 'usual', 'easy', 'strict', 'usual', 'easy'] as const)[Math.floor(daysAgo / 34) % 7];

/** How many meals further the next day is, so that no two days are alike. */
const TURNS = { BREAKFAST: 2, LUNCH: 3, DINNER: 5, SNACK: 1 };

function mealOf(slot: MealSlotKey, daysAgo: number, date: Date): UsualMeal {
  const meals = USUAL_MEALS[slot];
  const meal = meals[(daysAgo * TURNS[slot] + Math.floor(daysAgo / 9)) % meals.length] ?? [];
  const isWeekend = date.getDay() % 6 === 0;
  const treat = WEEKEND_TREATS[daysAgo % WEEKEND_TREATS.length];
  if (slot === 'SNACK' && seasonOf(daysAgo) === 'strict') return [];
  const isTreated = isWeekend || (seasonOf(daysAgo) === 'easy' && daysAgo % 2 === 0);
  return slot === 'DINNER' && isTreated && treat ? [...meal, treat] : meal;
}

function eat(food: FoodSnapshot, servings: number, mealSlot: MealSlotKey, date: Date): DiaryEntry {
  const { servingLabel } = food;
  return toFoodEntry(food, {
    diaryEntryId: randomUUID(),
    date,
    mealSlot,
    grams: Math.round((food.servingSizeG ?? 100) * servings),
    quantity: servings,
    unit: 'serving',
    servingLabel,
  });
}

const TARGET = {
  isActive: true,
  dailyKcal: 2150,
  proteinG: 140,
  carbG: 225,
  fatG: 76,
  goalType: 'LOSE',
  targetRatePctBWPerWeek: 0.25,
  fastingEnabled: true,
  fastingEatStartMinutes: 7 * 60,
  fastingEatEndMinutes: 20 * 60,
} satisfies NutritionTarget;

/** Between -1 and 1, without a pattern that anybody sees. */
const wobble = (step: number) => Math.sin(step * 1.7) * 0.6 + Math.sin(step * 0.31) * 0.4;
