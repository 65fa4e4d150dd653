import { useLocalDiaryDay } from '#/features/food/diary/useLocalDiaryDay';
import { useLocalDiaryWeek } from '#/features/food/diary/useLocalDiaryWeek';
import { useLocalActiveTargetState } from '#/features/food/diary/useLocalNutrition';
import { useToday } from '#/hooks/useToday';

const toWhole = (value: number | null | undefined): number | null =>
  typeof value === 'number' && Number.isFinite(value) ? Math.round(value) : null;

/** How the person's own eating stands today. */
export function useNutritionProfileSummary() {
  const today = useToday();
  const { target, ready: hasTarget } = useLocalActiveTargetState();
  const { totals, ready } = useLocalDiaryDay(today);
  const week = useLocalDiaryWeek(today);
  return {
    ready: ready && hasTarget,
    hasTarget: Boolean(target),
    caloriesToday: toWhole(totals.kcal) ?? 0,
    calorieTarget: toWhole(target?.dailyKcal),
    proteinTodayG: toWhole(totals.proteinG) ?? 0,
    proteinTargetG: toWhole(target?.proteinG),
    loggedDaysThisWeek: week.filter(({ kcal }) => Math.round(kcal) > 0).length,
  };
}
