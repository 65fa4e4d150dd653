import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Says how long a plan is and when it begins: "7 days  ·  from Mon, Jan 5". */
export function usePlanDates() {
  const { t, language } = useLocalization();
  return ({ days, startDate }: Pick<MealPlanDocument, 'days' | 'startDate'>) => {
    const length = days.length === 1 ? t('1 day') : t('{count} days', { count: days.length });
    const day = { weekday: 'short', day: 'numeric', month: 'short' } as const;
    const start = startDate
      ? t('from {date}', { date: calendarDayText(startDate, language, day) })
      : t('no dates yet');
    return `${length}  ·  ${start}`;
  };
}
