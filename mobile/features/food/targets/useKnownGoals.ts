import type { NutritionTarget } from '@corvanta/shared/src/nutrition/NutritionTarget';
import { useMemo } from 'react';
import { useLocalActiveTargetState, useLocalWeightLogsState } from '../diary/useLocalNutrition';

/** What this device knows of a person's goals besides their profile. */
export interface KnownGoals {
  /** The present target, which a new one replaces. */
  target: NutritionTarget | null;
  /** What the scale said last. */
  weighedKg: number | undefined;
}

/** Nothing until all of it has been read, since a form starts with it. */
export function useKnownGoals(): KnownGoals | undefined {
  const { target, ready: isTargetRead } = useLocalActiveTargetState();
  const { weightLogs, ready: areWeightsRead } = useLocalWeightLogsState();
  const last = weightLogs.toSorted((a, b) => Date.parse(b.recordedAt) - Date.parse(a.recordedAt))[0];
  const weighedKg = last?.weightKg;
  return useMemo(
    () => (isTargetRead && areWeightsRead ? { target, weighedKg } : undefined),
    [target, weighedKg, isTargetRead, areWeightsRead],
  );
}
