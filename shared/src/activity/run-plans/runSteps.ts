import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { RunBlock, RunSession, RunStep } from './RunPlan.ts';

/** The blocks written out, each step an object of its own. */
export const expandRunBlocks = (blocks: readonly RunBlock[]): RunStep[] =>
  blocks.flatMap(({ repetitions, steps }) =>
    Array.from({ length: repetitions }, () => steps.map((step) => ({ ...step }))).flat(),
  );

export const runSessionBlocks = ({ blocks, steps }: Pick<RunSession, 'blocks' | 'steps'>): RunBlock[] =>
  blocks ?? [{ label: phrase('Session'), repetitions: 1, steps }];

export const isHard = ({ effort }: RunStep) => effort !== 'easy';

export const minutesOf = (steps: readonly RunStep[]) => steps.reduce((sum, step) => sum + step.minutes, 0);

/** A step of whole seconds. */
export const stepOf = (label: Phrase, seconds: number, more: Partial<RunStep> = {}): RunStep => ({
  label,
  minutes: seconds / 60,
  effort: 'easy',
  ...more,
});

export const NORWEGIAN_INTERVAL_DEFAULTS = { work: 240, recovery: 180, repetitions: 4 } as const;

/** Long efforts at a high heart rate, with jogging between them. */
export function norwegianSteps(
  workSeconds: number = NORWEGIAN_INTERVAL_DEFAULTS.work,
  recoverySeconds: number = NORWEGIAN_INTERVAL_DEFAULTS.recovery,
  repetitions: number = NORWEGIAN_INTERVAL_DEFAULTS.repetitions,
): RunStep[] {
  // Shorter efforts end before the heart has caught up.
  const heartRatePercent =
    workSeconds >= 240 ? { min: 85, max: 95 } : workSeconds >= 180 ? { min: 80, max: 88 } : undefined;
  const efforts = Array.from({ length: repetitions }, (_value, place) => [
    ...(place > 0
      ? [
          stepOf(phrase('Active recovery'), recoverySeconds, {
            phase: 'recovery',
            heartRatePercent: { min: 60, max: 70 },
            guidance: phrase(
              'Keep moving. Relax your shoulders and let your breathing settle before the next effort.',
            ),
          }),
        ]
      : []),
    stepOf(phrase('Effort {place} of {count}', { place: place + 1, count: repetitions }), workSeconds, {
      effort: 'fast',
      phase: 'work',
      ...(heartRatePercent && { heartRatePercent }),
      guidance: heartRatePercent
        ? phrase('Heart rate climbs through each effort, so do not chase the target in the first minute.')
        : phrase('Keep every effort as even as the first.'),
    }),
  ]);
  return [
    stepOf(phrase('Warm up'), 600, {
      phase: 'warmup',
      heartRatePercent: { min: 50, max: 60 },
      guidance: phrase('Start gently. Build to an easy jog and find a smooth, uninterrupted stretch.'),
    }),
    ...efforts.flat(),
    stepOf(phrase('Cool down'), 300, {
      phase: 'cooldown',
      heartRatePercent: { min: 50, max: 60 },
      guidance: phrase('Ease into a gentle jog or walk. Let your breathing return to normal.'),
    }),
  ];
}
