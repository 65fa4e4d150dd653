import type { PastActivity } from '@corvanta/shared/src/activity/pastActivities';
import {
  chooseHero,
  sumOf,
  toWeekDays,
  toWeekEntry,
  usualWeek,
  type WeekDay,
  type WeekEntry,
  type WeekHero,
} from '@corvanta/shared/src/activity/weekSummary';
import { buildRunPlan } from '@corvanta/shared/src/running/buildRunPlan';
import { addDaysYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { weekDatesOf, weekStartIso } from '@corvanta/shared/src/utils/weekStartIso';
import { useMemo } from 'react';
import { useToday } from '#/hooks/useToday';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { useLocalRunPlan } from '../run-plans/localRunPlan';

export interface WeekData {
  hero: WeekHero;
  /** Metres, or seconds. */
  amount: number;
  /** What the plan asks for, else the usual week. Null before there is either. */
  aim: number | null;
  days: WeekDay[];
  /** The latest first. */
  entries: WeekEntry[];
}

/** As many weeks as a comparison needs. */
const WEEKS = 5;

/** The current week, day by day. */
export function useWeekData(activities: readonly PastActivity[]): WeekData {
  const today = useToday();
  const weekStart = useWeekStartsOn();
  const { document } = useLocalRunPlan();
  const planned = useMemo(
    () =>
      new Map(
        document
          ? buildRunPlan(document).weeks.flatMap(({ runs }) =>
              runs.map(({ date, minutes }) => [date, minutes]),
            )
          : [],
      ),
    [document],
  );
  return useMemo(() => {
    const firstDay = weekStartIso(today, weekStart);
    const all = activities.filter(({ activity }) => activity.activityType !== 'DANCE').map(toWeekEntry);
    const weeks = Array.from({ length: WEEKS }, (_none, back) => {
      const start = addDaysYmd(firstDay, -7 * back);
      const end = addDaysYmd(start, 7);
      return all.filter(({ startMs }) => {
        const day = toLocalYmd(new Date(startMs));
        return day >= start && day < end;
      });
    });
    const dates = weekDatesOf(today, weekStart);
    const plannedMinutes = dates.reduce((sum, date) => sum + (planned.get(date) ?? 0), 0);
    const hero = chooseHero(plannedMinutes > 0, weeks);
    const [entries = []] = weeks;
    return {
      hero,
      amount: sumOf(entries, hero),
      aim: hero.mode === 'plan' ? plannedMinutes * 60 : usualWeek(weeks, hero),
      days: toWeekDays(dates, today, entries, hero, planned),
      entries,
    };
  }, [activities, planned, today, weekStart]);
}
