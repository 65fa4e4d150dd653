import { findWeeklyCardioGoal } from '@corvanta/shared/src/goals/findWeeklyCardioGoal';
import type { WeeklyCardioGoal } from '@corvanta/shared/src/activity/activity-week/weekHero';
import { useMemo } from 'react';
import { useLocalGoalInstances } from '#/features/goals/goal-records/useGoals';
import { useToday } from '#/hooks/useToday';

/** How much the person wants to move each week, or null without such a goal. */
export function useWeeklyCardioGoal(): WeeklyCardioGoal | null {
  const goals = useLocalGoalInstances();
  const today = useToday();
  return useMemo(() => findWeeklyCardioGoal(goals, today), [goals, today]);
}
