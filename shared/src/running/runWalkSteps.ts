import type { RunStep } from './RunPlan.ts';
import { stepOf } from './runSteps.ts';

/** Minutes of jogging and walking, and how often: from the first minute to half an hour. */
const STAGES: readonly (readonly [jog: number, walk: number, rounds: number])[] = [
  [1, 1.5, 8],
  [1.5, 2, 6],
  [2, 2, 6],
  [3, 2, 5],
  [5, 2.5, 3],
  [8, 3, 2],
  [10, 2, 2],
  [20, 0, 1],
  [25, 0, 1],
  [30, 0, 1],
];

/** A session for somebody so far on their way to running half an hour: 0 is the first week, 1 the last. */
export function runWalkSteps(progress: number): RunStep[] {
  const stage = STAGES[Math.min(STAGES.length - 1, Math.floor(progress * STAGES.length))];
  const [jog, walk, rounds] = stage ?? [1, 1.5, 8];
  const main = Array.from({ length: rounds }, (_value, round) => [
    stepOf('Jog', jog * 60, { phase: 'work', guidance: 'Slow enough to talk.' }),
    ...(walk > 0 && round < rounds - 1 ? [stepOf('Walk', walk * 60, { phase: 'recovery' })] : []),
  ]);
  return [
    stepOf('Brisk walk', 300, { phase: 'warmup' }),
    ...main.flat(),
    stepOf('Easy walk', 300, { phase: 'cooldown' }),
  ];
}
