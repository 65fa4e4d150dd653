import type { NutritionTarget } from '../nutrition/NutritionTarget.ts';
import { KCAL_PER_KG, kcalPerDayOfRate } from '../nutrition-target/energyNeeds.ts';
import { groupBy } from '../../utils/groupBy.ts';
import { type WeekStart, weekStartIso } from '../../utils/weekStartIso.ts';
import { type DayTotal, isCompleteDay } from './dayTotals.ts';

export interface EnergyBalance {
  /** What was eaten beyond the baseline: below 0 it was less. */
  totalDelta: number;
  avgDelta: number;
  countedDays: number;
  loggedDays: number;
  partialDays: number;
  /** The body weight that the energy amounts to. */
  massKg: number;
}

/** What the whole days add up to against a baseline, such as what a person burns. The target tells which are whole. */
export function energyBalance(
  days: readonly DayTotal[],
  baselineKcal: number,
  targetKcal = baselineKcal,
): EnergyBalance {
  const counted = days.filter((day) => isCompleteDay(day, targetKcal));
  const totalDelta = sumOf(counted, ({ kcal }) => kcal - baselineKcal);
  return {
    totalDelta,
    avgDelta: counted.length > 0 ? totalDelta / counted.length : 0,
    countedDays: counted.length,
    loggedDays: days.length,
    partialDays: days.length - counted.length,
    massKg: totalDelta / KCAL_PER_KG,
  };
}

export interface WeekBalance {
  weekStart: string;
  loggedDays: number;
  countedDays: number;
  /** Of the counted days. */
  totalKcal: number;
  avgKcal: number | null;
  deltaPerDay: number | null;
  deltaTotal: number;
  /** Of all logged days. */
  proteinG: number;
  carbG: number;
  fatG: number;
}

export const weeklyBalance = (
  days: readonly DayTotal[],
  baselineKcal: number,
  weekStart: WeekStart = 0,
): WeekBalance[] =>
  [...groupBy(days, ({ date }) => weekStartIso(date, weekStart))]
    .map(([firstDay, logged]) => toWeekBalance(firstDay, logged, baselineKcal))
    .toSorted((a, b) => (a.weekStart < b.weekStart ? -1 : 1));

function toWeekBalance(weekStart: string, logged: readonly DayTotal[], baselineKcal: number): WeekBalance {
  const counted = logged.filter((day) => isCompleteDay(day, baselineKcal));
  const totalKcal = sumOf(counted, ({ kcal }) => kcal);
  const avgKcal = counted.length > 0 ? totalKcal / counted.length : null;
  const deltaPerDay = avgKcal === null ? null : avgKcal - baselineKcal;
  return {
    weekStart,
    loggedDays: logged.length,
    countedDays: counted.length,
    totalKcal,
    avgKcal,
    deltaPerDay,
    deltaTotal: (deltaPerDay ?? 0) * counted.length,
    proteinG: sumOf(logged, ({ proteinG }) => proteinG),
    carbG: sumOf(logged, ({ carbG }) => carbG),
    fatG: sumOf(logged, ({ fatG }) => fatG),
  };
}

/** What a person burns in a day, told by their target and its pace. Null when these don't say. */
export function maintenanceKcal(
  target: Pick<NutritionTarget, 'dailyKcal' | 'targetRatePctBWPerWeek' | 'goalType'> | null | undefined,
  weightKg: number | null | undefined,
): number | null {
  const { dailyKcal, targetRatePctBWPerWeek: rate, goalType } = target ?? {};
  const goal = goalType?.toUpperCase();
  if (dailyKcal && goal === 'MAINTAIN') return dailyKcal;
  if (!dailyKcal || !rate || !weightKg || weightKg <= 0) return null;
  const change = kcalPerDayOfRate(rate, weightKg);
  if (goal === 'LOSE') return dailyKcal + change;
  return goal === 'GAIN' ? dailyKcal - change : dailyKcal;
}

export function sumOf<Item>(items: readonly Item[], amountOf: (item: Item) => number): number {
  let sum = 0;
  for (const item of items) sum += amountOf(item);
  return sum;
}
