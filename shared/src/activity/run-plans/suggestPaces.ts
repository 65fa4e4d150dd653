import { raceMinutes } from './raceMinutes.ts';
import type { Range } from '../../utils/range.ts';
import type { RunEffort, RunPlan, RunSession, RunStep } from './RunPlan.ts';
import type { RunPlanSettings } from './runPlanSettings.ts';
import { expandRunBlocks } from './runSteps.ts';

/** How long a kilometre takes, as a share of an easy one. A race has its own pace. */
const SHARES: Readonly<Record<Exclude<RunEffort, 'race'>, Range>> = {
  easy: { min: 0.97, max: 1.06 },
  steady: { min: 0.91, max: 0.96 },
  tempo: { min: 0.86, max: 0.9 },
  threshold: { min: 0.84, max: 0.87 },
  fast: { min: 0.77, max: 0.82 },
  hard: { min: 0.72, max: 0.77 },
};
/** How far a race may go faster or slower than planned. */
const RACE_SHARE = { min: 0.98, max: 1.02 };

/** Nobody reads a pace to the second. */
const STEP_SECONDS = 5;

/** Tells people who have told their easy pace how fast the steps are. Uphill, a pace says nothing. */
export function suggestPaces(plan: RunPlan, settings: RunPlanSettings): RunPlan {
  if (settings.easyPaceSecondsPerKm === undefined) return plan;
  const weeks = plan.weeks.map((week) => ({
    ...week,
    runs: week.runs.map((run) =>
      run.kind === 'run-walk' || run.kind === 'hills' ? run : withPaces(run, settings),
    ),
  }));
  return { ...plan, weeks };
}

function withPaces(run: RunSession, settings: RunPlanSettings): RunSession {
  const paced = (step: RunStep) => withPace(step, settings);
  if (!run.blocks) return { ...run, steps: run.steps.map(paced) };
  const blocks = run.blocks.map((block) => ({ ...block, steps: block.steps.map(paced) }));
  return { ...run, blocks, steps: expandRunBlocks(blocks) };
}

/** Before, between and after the efforts people may also walk, and a step that minds the heart minds no clock. */
function withPace(step: RunStep, settings: RunPlanSettings): RunStep {
  const { effort, phase = 'easy', heartRatePercent, targetKm = 0 } = step;
  const { easyPaceSecondsPerKm: easy } = settings;
  if (!easy || heartRatePercent || !(phase === 'easy' || phase === 'work')) return step;
  const isRace = effort === 'race';
  const usual = isRace ? (raceMinutes(targetKm, settings) * 60) / targetKm : easy;
  if (!Number.isFinite(usual)) return step;
  const { min, max } = isRace ? RACE_SHARE : SHARES[effort];
  const toPace = (share: number) => Math.round((usual * share) / STEP_SECONDS) * STEP_SECONDS;
  return { ...step, paceSecondsPerKm: { min: toPace(min), max: toPace(max) } };
}
