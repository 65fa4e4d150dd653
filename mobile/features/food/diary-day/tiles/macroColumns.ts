import type { DiaryWeekDay } from '@corvanta/shared/src/food/nutrition/diary/diaryWeek';
import type { EntryMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';

export const CHART_HEIGHT = 112;
/** What was logged shows, however little there was of the nutrient. */
const LEAST_HEIGHT = 4;

export interface MacroColumn {
  day: string;
  value: number;
  height: number;
  isFuture: boolean;
}

interface Nutrient {
  today: string;
  amount: keyof EntryMacros;
  goal: number | null;
}

/** One nutrient day by day, as high as its part of the largest day or of the goal. */
export function macroColumns(
  week: readonly Pick<DiaryWeekDay, 'date' | 'totals'>[],
  { today, amount, goal }: Nutrient,
) {
  const past = week.filter(({ date }) => date <= today);
  const most = Math.max(goal ?? 0, ...past.map(({ totals }) => totals?.[amount] ?? 0), Number.MIN_VALUE);
  const columns = week.map(({ date: day, totals }): MacroColumn => {
    const value = totals?.[amount] ?? 0;
    const isFuture = day > today;
    const isLogged = !isFuture && totals !== null;
    return {
      day,
      value,
      height: isLogged ? Math.max(LEAST_HEIGHT, (value / most) * CHART_HEIGHT) : 0,
      isFuture,
    };
  });
  return { columns, goalHeight: goal === null ? null : (goal / most) * CHART_HEIGHT };
}
