import type { GoalInstance } from '../GoalInstance.ts';

const MOST_PEOPLE = 10_000;

type Goal = Pick<GoalInstance, 'trackingSource' | 'trackingConfig' | 'cadence' | 'target'>;

/** Where a day's walk ends: at the person's own goal for steps, or at what most people aim for. */
export function stepsToFlag(goals: readonly Goal[]): number {
  const own = goals.find(
    ({ trackingSource, trackingConfig, cadence }) =>
      trackingSource === 'STEPS' && trackingConfig?.metric === 'STEPS' && cadence === 'DAILY',
  );
  return own?.target && own.target > 0 ? own.target : MOST_PEOPLE;
}
