import type { WeightLogEntry } from '../../health/WeightLogEntry.ts';
import { daysBetween, toLocalYmd } from '../../utils/localDay.ts';
import type { DayRange } from './calorieBars.ts';
import { sumOf } from './energyBalance.ts';

export interface WeightTrend {
  /** The pace of the line that lies closest to all weigh-ins. */
  kgPerWeek: number;
  /** From the first weigh-in to the last. */
  deltaKg: number;
  logCount: number;
  spanDays: number;
}

/** Weight moves by a kilogram from one morning to the next. Less than a week says nothing. */
const LEAST_DAYS = 7;

export function weightTrend(
  logs: readonly Pick<WeightLogEntry, 'recordedAt' | 'weightKg'>[],
  { from, to }: DayRange,
): WeightTrend | null {
  const weighed = logs
    .map(({ recordedAt, weightKg }) => ({ day: toLocalYmd(new Date(recordedAt)), kg: weightKg }))
    .filter(({ day, kg }) => kg > 0 && day >= from && day <= to)
    .toSorted((a, b) => (a.day < b.day ? -1 : a.day > b.day ? 1 : 0));
  const [first, last] = [weighed[0], weighed.at(-1)];
  if (!first || !last) return null;
  const spanDays = daysBetween(first.day, last.day);
  if (spanDays < LEAST_DAYS) return null;
  const points = weighed.map(({ day, kg }) => ({ x: daysBetween(first.day, day), kg }));
  return {
    kgPerWeek: 7 * slopeOf(points),
    deltaKg: last.kg - first.kg,
    logCount: points.length,
    spanDays,
  };
}

/** By least squares. */
function slopeOf(points: readonly { x: number; kg: number }[]): number {
  const meanX = sumOf(points, ({ x }) => x) / points.length;
  const meanKg = sumOf(points, ({ kg }) => kg) / points.length;
  const spread = sumOf(points, ({ x }) => (x - meanX) ** 2);
  return spread === 0 ? 0 : sumOf(points, ({ x, kg }) => (x - meanX) * (kg - meanKg)) / spread;
}
