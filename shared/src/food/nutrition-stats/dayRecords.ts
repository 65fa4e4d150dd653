import { type DayTotal, isCompleteDay } from './dayTotals.ts';

export interface DayRecords {
  /** The day that came closest to the target. */
  onTarget: DayTotal | null;
  biggest: DayTotal | null;
  leanest: DayTotal | null;
}

export function dayRecords(days: readonly DayTotal[], targetKcal: number): DayRecords {
  const counted = days.filter((day) => isCompleteDay(day, targetKcal));
  /** The first day of the least. */
  const leastBy = (amountOf: (day: DayTotal) => number) =>
    counted.reduce<DayTotal | null>(
      (best, day) => (best && amountOf(best) <= amountOf(day) ? best : day),
      null,
    );
  return {
    onTarget: leastBy(({ kcal }) => Math.abs(kcal - targetKcal)),
    biggest: leastBy(({ kcal }) => -kcal),
    leanest: leastBy(({ kcal }) => kcal),
  };
}
