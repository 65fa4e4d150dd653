import type { GarminRunStepInputIntensityEnum } from '@corvanta/shared/src/api/valueSets/garminRunStepInputIntensityEnum.generated';
import type {
  GarminPlainRunStep,
  GarminRunSession,
  GarminRunStep,
} from '@corvanta/shared/src/health/GarminSend';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import type { RunSession, RunStep } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import { runSessionBlocks } from '@corvanta/shared/src/activity/run-plans/runSteps';

/** A planned run as a watch leads through it. What comes several times is a repeat there. */
export const toGarminRunSession = (run: RunSession, maxHeartRate: number | null): GarminRunSession => ({
  sessionId: run.id,
  title: inEnglish(run.title),
  date: run.date,
  steps: runSessionBlocks(run).flatMap(({ repetitions, steps }): GarminRunStep[] => {
    const plain = steps.map((step) => toStep(step, maxHeartRate));
    return repetitions > 1 ? [{ type: 'repeat', repetitions, steps: plain }] : plain;
  }),
});

const INTENSITIES: Readonly<Record<NonNullable<RunStep['phase']>, GarminRunStepInputIntensityEnum>> = {
  warmup: 'WARMUP',
  work: 'INTERVAL',
  recovery: 'RECOVERY',
  cooldown: 'COOLDOWN',
  easy: 'ACTIVE',
};

/** A watch minds one target a step. The heart tells more than the pace, where its limit is known. */
function toStep(
  { label, minutes, phase = 'easy', heartRatePercent, paceSecondsPerKm }: RunStep,
  maxHeartRate: number | null,
): GarminPlainRunStep {
  const toBeats = (percent: number) => Math.round((percent / 100) * (maxHeartRate ?? 0));
  return {
    type: 'step',
    intensity: INTENSITIES[phase],
    label: inEnglish(label),
    durationSeconds: Math.round(minutes * 60),
    ...(heartRatePercent && maxHeartRate
      ? { heartRate: { min: toBeats(heartRatePercent.min), max: toBeats(heartRatePercent.max) } }
      : paceSecondsPerKm && { paceSecondsPerKm }),
  };
}
