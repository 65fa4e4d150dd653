import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { LoggedDay } from '@corvanta/shared/src/goals/GoalProgressEntry';
import type { TrackedRecord } from '@corvanta/shared/src/goals/trackedValues';
import { useMemo } from 'react';
import { observeLocalDailyActivitiesDetailed } from '#/db/dailyActivities';
import { observeLocalDiaryEntriesInRange } from '#/db/nutrition/nutritionTables';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';
import { useToday } from '#/hooks/useToday';
import { useLocalGoalProgressForInstance } from './useGoals';
import { useGoalsIdentity } from './useGoalsIdentity';
import { fillsFrom, firstTrackedDay, type GoalDays, toTrackedRecords, withTracked } from './trackedDays';

const NOTHING: GoalDays = new Map();

/**
 * What was logged, and what goals that fill themselves have got from this device since the server last counted: a workout
 * finished without signal ticks its goal at once.
 */
export function useTrackedDays(goals: readonly GoalInstance[], days: GoalDays | undefined): GoalDays {
  const records = useRecentRecords(goals);
  return useMemo(() => (days ? withTracked(days, goals, records) : NOTHING), [days, goals, records]);
}

/** The same of one goal. Undefined until it has been read. */
export function useTrackedGoal(goal: GoalInstance): readonly LoggedDay[] | undefined {
  const { creatorProfileId } = useGoalsIdentity();
  const entries = useLocalGoalProgressForInstance(goal.goalInstanceId);
  // What this device has counted fills nobody else's goal.
  const goals = useMemo(
    () => (getGoalPermissions(goal, creatorProfileId).canTrack ? [goal] : []),
    [creatorProfileId, goal],
  );
  const days = useMemo(() => entries && new Map([[goal.goalInstanceId, entries]]), [entries, goal]);
  return useTrackedDays(goals, days).get(goal.goalInstanceId);
}

function useRecentRecords(goals: readonly GoalInstance[]): readonly TrackedRecord[] {
  const today = useToday();
  const [workouts, steps, food] = [
    fillsFrom(goals, 'WORKOUT'),
    fillsFrom(goals, 'STEPS'),
    fillsFrom(goals, 'NUTRITION'),
  ];
  const logs = useLive(
    useMemo(() => (workouts ? optional.observeFinishedLogs() : undefined), [workouts]),
  ).value;
  const walked = useLive(
    useMemo(() => (steps ? observeLocalDailyActivitiesDetailed() : undefined), [steps]),
  ).value;
  const eaten = useLive(
    useMemo(
      () => (food ? observeLocalDiaryEntriesInRange(firstTrackedDay(today), today) : undefined),
      [food, today],
    ),
  ).value;
  return useMemo(() => toTrackedRecords({ logs, walked, eaten }, today), [eaten, logs, today, walked]);
}
