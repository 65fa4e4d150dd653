import { phrase } from '../../localization/phrase.ts';
import type { RunStep } from './RunPlan.ts';
import { stepOf } from './runSteps.ts';

/** Minutes of jogging and walking, and how often: from the first minute to half an hour. */
const STAGES: readonly (readonly [jog: number, walk: number, rounds: number])[] = [
  [1, 1.5, 8],
  [1.5, 2, 6],
  [2, 2, 6],
  [3, 2, 5],
  [4, 2, 4],
  [5, 2, 4],
  [6, 2, 3],
  [8, 2, 3],
  [10, 2, 2],
  [13, 2, 2],
  [20, 0, 1],
  [25, 0, 1],
  [30, 0, 1],
];
const LIGHT_SHARE = 0.7;

/** A session for somebody so far on their way to running half an hour: 0 is the first day, 1 the last. */
export function runWalkSteps(progress: number, isLight = false): RunStep[] {
  const stage = STAGES[Math.max(0, Math.min(STAGES.length - 1, Math.floor(progress * STAGES.length)))];
  const [jog, walk, all] = stage ?? [1, 1.5, 8];
  const rounds = isLight ? Math.max(1, Math.floor(all * LIGHT_SHARE)) : all;
  const jogMinutes = isLight && all === 1 ? Math.round(jog * LIGHT_SHARE) : jog;
  const main = Array.from({ length: rounds }, (_value, round) => [
    stepOf(phrase('Jog'), jogMinutes * 60, { phase: 'work', guidance: phrase('Slow enough to talk.') }),
    ...(walk > 0 && round < rounds - 1 ? [stepOf(phrase('Walk'), walk * 60, { phase: 'recovery' })] : []),
  ]);
  return [
    stepOf(phrase('Brisk walk'), 300, { phase: 'warmup' }),
    ...main.flat(),
    stepOf(phrase('Easy walk'), 300, { phase: 'cooldown' }),
  ];
}
