import type { RunSession } from './RunPlan.ts';
import { isHard, minutesOf } from './runSteps.ts';

/** How much of a week is run easily, in whole percent. */
export function easyPercentOf(runs: readonly RunSession[], minutes: number): number {
  const easy = minutesOf(runs.flatMap((run) => run.steps.filter((step) => !isHard(step))));
  return minutes > 0 ? Math.round((100 * easy) / minutes) : 100;
}
