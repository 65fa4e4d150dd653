import type { RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import { GarminSendCard } from '#/features/health/garmin/GarminSendCard';
import { useMaxHeartRate } from '#/hooks/records/useMaxHeartRate';
import { useLocalRunPlan } from '../localRunPlan';

interface SendRunsToWatchProps {
  kind: 'run' | 'runWeek';
  runs: readonly RunSession[];
}

/** Offers runs of the person's plan to their watch, with the heart rates to aim at. */
export function SendRunsToWatch({ kind, runs }: SendRunsToWatchProps) {
  const { planId = null } = useLocalRunPlan();
  const maxHeartRate = useMaxHeartRate()?.bpm ?? null;
  if (runs.length === 0) return null;
  return <GarminSendCard job={{ kind, runs, planId, maxHeartRate }} />;
}
