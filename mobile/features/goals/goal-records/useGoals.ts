import type { GoalConfig } from '@corvanta/shared/src/goals/GoalConfig';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { LoggedDay } from '@corvanta/shared/src/goals/GoalProgressEntry';
import { goalPeriodCredit } from '@corvanta/shared/src/goals/goalCredits';
import { periodWindow } from '@corvanta/shared/src/goals/goalMath';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { QuickTask } from '@corvanta/shared/src/goals/QuickTask';
import { useMemo } from 'react';
import {
  observeGoalCredits,
  observeLocalGoalConfigs,
  observeLocalGoalInstances,
  observeLocalGoalProgress,
  observeLocalQuickTasks,
} from '#/db/goals/goalTables';
import { useLive } from '#/hooks/useLive';

const NO_GOALS: GoalInstance[] = [];
const NO_CONFIGS: GoalConfig[] = [];
const NO_DAYS: LoggedDay[] = [];
const NO_TASKS: QuickTask[] = [];

export function useLocalGoalInstancesState() {
  const live = useMemo(() => observeLocalGoalInstances(), []);
  const { value = NO_GOALS, isLoading } = useLive(live);
  return { instances: value, loaded: !isLoading };
}

export const useLocalGoalInstances = () => useLocalGoalInstancesState().instances;

export function useLocalGoalConfigs(): GoalConfig[] {
  const live = useMemo(() => observeLocalGoalConfigs(), []);
  return useLive(live).value ?? NO_CONFIGS;
}

/** What was logged for a goal. Undefined until it has been read. */
export function useLocalGoalProgressForInstance(goalInstanceId: string): LoggedDay[] | undefined {
  const live = useMemo(() => observeLocalGoalProgress(goalInstanceId), [goalInstanceId]);
  const { value, isLoading } = useLive(live);
  return isLoading ? undefined : (value ?? NO_DAYS);
}

/** Whom to credit for the goal's value of the present period. Only activities come from others' devices. */
export function useGoalPeriodCredit(goal: GoalInstance, today: string): Phrase | null {
  const { goalInstanceId, cadence, trackingSource } = goal;
  const live = useMemo(
    () =>
      trackingSource === 'ACTIVITY'
        ? observeGoalCredits(goalInstanceId, periodWindow(cadence, today).start)
        : undefined,
    [cadence, goalInstanceId, today, trackingSource],
  );
  return goalPeriodCredit(goal, useLive(live).value ?? [], today);
}

export function useQuickTasksState() {
  const live = useMemo(() => observeLocalQuickTasks(), []);
  const { value = NO_TASKS, isLoading } = useLive(live);
  return { tasks: value, loaded: !isLoading };
}
