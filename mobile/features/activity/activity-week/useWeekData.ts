import { totalsCredit } from '@corvanta/shared/src/activity/activityCredit';
import type { PastActivity } from '@corvanta/shared/src/activity/pastActivities';
import {
  bestIn,
  chooseHero,
  sumOf,
  usualWeek,
  type WeekEntry,
  type WeekHero,
} from '@corvanta/shared/src/activity/activity-week/weekHero';
import {
  toWeekDays,
  toWeekEntry,
  type WeekDay,
} from '@corvanta/shared/src/activity/activity-week/weekSummary';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { groupBy } from '@corvanta/shared/src/utils/groupBy';
import { daysBetween, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { weekDatesOf, weekStartIso } from '@corvanta/shared/src/utils/weekStartIso';
import { useMemo } from 'react';
import { useToday } from '#/hooks/useToday';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { usePlannedRuns } from './usePlannedRuns';
import { useWeeklyCardioGoal } from './useWeeklyCardioGoal';

export interface WeekData {
  firstDay: string;
  hero: WeekHero;
  /** Metres, or seconds. */
  amount: number;
  /** What the week is measured against. Null before there is anything. */
  aim: { kind: 'plan' | 'goal' | 'usual'; amount: number } | null;
  /** Of how many weeks this is the best, where that is worth telling. */
  bestOf: number | null;
  days: WeekDay[];
  /** The latest first. */
  entries: WeekEntry[];
  /** Whom to name beside the week's sums. */
  credit: Phrase | null;
}

/** The current week, day by day. `hasMore` tells that older activities haven't been read. */
export function useWeekData(activities: readonly PastActivity[], hasMore: boolean): WeekData {
  const today = useToday();
  const weekStart = useWeekStartsOn();
  const planned = usePlannedRuns();
  const goal = useWeeklyCardioGoal();
  return useMemo(() => {
    const firstDay = weekStartIso(today, weekStart);
    const weeksAgo = ({ startMs }: Pick<WeekEntry, 'startMs'>) =>
      Math.round(daysBetween(weekStartIso(toLocalYmd(new Date(startMs)), weekStart), firstDay) / 7);
    const all = activities.filter(({ activity }) => activity.activityType !== 'DANCE').map(toWeekEntry);
    const oldest = all.at(-1);
    // The oldest week may have begun with something that hasn't been read.
    const known = oldest ? Math.max(0, weeksAgo(oldest) - (hasMore ? 1 : 0)) : 0;
    const byWeek = groupBy(all, weeksAgo);
    const weeks = Array.from({ length: known + 1 }, (_none, back) => byWeek.get(back) ?? []);

    const dates = weekDatesOf(today, weekStart);
    const plannedSec = 60 * dates.reduce((sum, date) => sum + (planned.get(date)?.minutes ?? 0), 0);
    const hero = chooseHero(goal, plannedSec > 0, weeks);
    const [entries = []] = weeks;
    return {
      firstDay,
      hero,
      amount: sumOf(entries, hero),
      aim: aimOf(plannedSec, goal?.target, usualWeek(weeks, known, hero)),
      bestOf: bestIn(
        weeks.map((week) => sumOf(week, hero)),
        0,
        known,
      ),
      days: toWeekDays(dates, today, entries, hero, planned),
      entries,
      credit: totalsCredit(
        activities
          .filter((past) => entries.some(({ id }) => id === past.key))
          .map(({ activity }) => activity),
      ),
    };
  }, [activities, goal, hasMore, planned, today, weekStart]);
}

function aimOf(plannedSec: number, target: number | undefined, usual: number | null): WeekData['aim'] {
  if (plannedSec > 0) return { kind: 'plan', amount: plannedSec };
  if (target) return { kind: 'goal', amount: target };
  return usual === null ? null : { kind: 'usual', amount: usual };
}
