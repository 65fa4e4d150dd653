import type { BenchJob } from '../../../../scripts/benchJob.ts';
import { mondayFirst } from '../../utils/weekday.ts';
import { buildRunPlan } from './buildRunPlan.ts';
import { defaultRunPlanSettings, type RunPlanSettings } from './runPlanSettings.ts';

const YEAR: RunPlanSettings = {
  ...defaultRunPlanSettings('2026-01-05'),
  version: 3,
  weeks: 52,
  days: [0, 1, 2, 3, 4, 5, 6].map(mondayFirst),
};

/** As often as a wheel in the editor turns. */
function timeOfRebuild(): number {
  const started = performance.now();
  for (let count = 0; count < 20; count += 1) buildRunPlan({ settings: YEAR, reviews: [] });
  return (performance.now() - started) / 20;
}

export const jobs: BenchJob[] = [
  { name: 'a run plan of a year, rebuilt, in ms', atMost: 16, run: () => Promise.resolve(timeOfRebuild()) },
];
