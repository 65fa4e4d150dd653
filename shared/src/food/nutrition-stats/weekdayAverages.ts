import { parseYmd } from '../../utils/localDay.ts';
import { type SundayFirst, sundayFirst, sundayFirstOf } from '../../utils/weekday.ts';
import { type DayTotal, isCompleteDay } from './dayTotals.ts';
import { sumOf } from './energyBalance.ts';

export interface WeekdayAverage {
  dow: SundayFirst;
  /** 0 without a day. */
  avgKcal: number;
  dayCount: number;
}

/** What is eaten on each weekday, Sunday first. */
export function weekdayAverages(days: readonly DayTotal[], targetKcal: number): WeekdayAverage[] {
  const sums = Array.from({ length: 7 }, (_, dow) => ({ dow: sundayFirst(dow), kcal: 0, dayCount: 0 }));
  for (const day of days) {
    const sum = sums[sundayFirstOf(parseYmd(day.date))];
    if (!sum || !isCompleteDay(day, targetKcal)) continue;
    sum.kcal += day.kcal;
    sum.dayCount += 1;
  }
  return sums.map(({ dow, kcal, dayCount }) => ({
    dow,
    avgKcal: dayCount > 0 ? kcal / dayCount : 0,
    dayCount,
  }));
}

export interface WeekendGap {
  weekdayAvg: number;
  weekendAvg: number;
  /** Above 0 when more is eaten at the weekend. */
  gap: number;
}

/** Fewer days on one side say more about a party than about the person. */
const LEAST_DAYS = 4;

export function weekendGap(averages: readonly WeekdayAverage[]): WeekendGap | null {
  const isWeekend = ({ dow }: WeekdayAverage) => dow === 0 || dow === 6;
  const weekdayAvg = weightedMean(averages.filter((one) => !isWeekend(one)));
  const weekendAvg = weightedMean(averages.filter(isWeekend));
  if (weekdayAvg === null || weekendAvg === null) return null;
  return { weekdayAvg, weekendAvg, gap: weekendAvg - weekdayAvg };
}

function weightedMean(averages: readonly WeekdayAverage[]): number | null {
  const dayCount = sumOf(averages, (one) => one.dayCount);
  return dayCount < LEAST_DAYS ? null : sumOf(averages, (one) => one.avgKcal * one.dayCount) / dayCount;
}
