import { buildRunPlan } from '@corvanta/shared/src/running/buildRunPlan';
import type { RunSession } from '@corvanta/shared/src/running/RunPlan';
import { nextPlannedRun } from '@corvanta/shared/src/running/runPlanViews';
import { useMemo } from 'react';
import { useToday } from '#/hooks/useToday';
import { useLocalRunPlan } from './localRunPlan';
import { useCompletedSessions } from './useCompletedSessions';

/** The run that the person's plan has for today, until it is done. */
export function useTodaysRun(): { run: RunSession | null; isDone: boolean } {
  const { document } = useLocalRunPlan();
  const today = useToday();
  const completed = useCompletedSessions();
  const plan = useMemo(() => document && buildRunPlan(document), [document]);
  const next = plan && nextPlannedRun(plan, today, completed);
  const planned = plan?.weeks.flatMap(({ runs }) => runs).filter(({ date }) => date === today) ?? [];
  return {
    run: next?.date === today ? next : null,
    isDone: planned.some(({ id }) => completed.has(id)),
  };
}
