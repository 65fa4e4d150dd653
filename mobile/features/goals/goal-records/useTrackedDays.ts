import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { LoggedDay } from '@corvanta/shared/src/goals/GoalProgressEntry';
import { recordOfSteps, recordsOfFood } from '@corvanta/shared/src/goals/trackedRecords';
import {
  type TrackedRecord,
  trackedValues,
  withTrackedValues,
} from '@corvanta/shared/src/goals/trackedValues';
import { addDaysYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useMemo } from 'react';
import { observeLocalDailyActivitiesDetailed } from '#/db/dailyActivities';
import { observeLocalDiaryEntriesInRange } from '#/db/nutrition/nutritionTables';
import { optional } from '#/db/optional';
import type { FinishedLog } from '#/db/workouts/localWorkouts';
import { useLive } from '#/hooks/useLive';
import { useToday } from '#/hooks/useToday';

type Days = ReadonlyMap<string, readonly LoggedDay[]>;

const NOTHING: Days = new Map();
/** Anything older has been counted by the server. */
const DAYS_BACK = 31;

/**
 * What was logged, and what goals that fill themselves have got from this device since the server last counted: a workout
 * finished without signal ticks its goal at once.
 */
export function useTrackedDays(goals: readonly GoalInstance[], days: Days | undefined): Days {
  const records = useRecentRecords(goals);
  return useMemo(() => {
    if (!days) return NOTHING;
    if (records.length === 0) return days;
    const counted = new Map(days);
    for (const goal of goals) {
      const own = trackedValues(goal, records);
      const told = days.get(goal.goalInstanceId) ?? [];
      if (own.length > 0) counted.set(goal.goalInstanceId, withTrackedValues(told, own));
    }
    return counted;
  }, [days, goals, records]);
}

/** How much was lifted and how long it took is left to the server. */
const recordOfLog = ({ workoutId, endedAtMs }: FinishedLog): TrackedRecord => ({
  source: 'WORKOUT',
  id: workoutId,
  day: toLocalYmd(new Date(endedAtMs)),
  amounts: { COUNT: 1 },
});

function useRecentRecords(goals: readonly GoalInstance[]): readonly TrackedRecord[] {
  const from = addDaysYmd(useToday(), -DAYS_BACK);
  const counts = (source: GoalInstance['trackingSource']) =>
    goals.some((goal) => goal.trackingSource === source);
  const [workouts, steps, food] = [counts('WORKOUT'), counts('STEPS'), counts('NUTRITION')];
  const logs = useLive(
    useMemo(() => (workouts ? optional.observeFinishedLogs() : undefined), [workouts]),
  ).value;
  const walked = useLive(
    useMemo(() => (steps ? observeLocalDailyActivitiesDetailed() : undefined), [steps]),
  ).value;
  const eaten = useLive(
    useMemo(
      () => (food ? observeLocalDiaryEntriesInRange(from, addDaysYmd(from, 2 * DAYS_BACK)) : undefined),
      [food, from],
    ),
  ).value;
  return useMemo(
    () =>
      [
        ...(logs ?? []).map(recordOfLog),
        ...(walked ?? []).flatMap(({ activity }) => recordOfSteps(activity)),
        ...recordsOfFood(eaten ?? [], null),
      ].filter(({ day }) => day >= from),
    [eaten, from, logs, walked],
  );
}
