import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import { presentWeightKg } from '@corvanta/shared/src/food/nutrition-target/presentWeightKg';
import { useMemo } from 'react';
import { useAuth } from '#/lib/session/useAuth';
import { getNutritionGoalProfile } from './goalProfile';
import { useLocalActiveTargetState, useLocalWeightLogsState } from '../diary/useLocalNutrition';

/** What this device knows of a person's goals besides their profile. */
export interface KnownGoals {
  /** The present target, which a new one replaces. */
  target: NutritionTarget | null;
  /** What the person weighs now. */
  weighedKg: number | undefined;
}

/** Nothing until all of it has been read, since a form starts with it. */
export function useKnownGoals(): KnownGoals | undefined {
  const { target, ready: isTargetRead } = useLocalActiveTargetState();
  const { weightLogs, ready: areWeightsRead } = useLocalWeightLogsState();
  const { userPrivateMeta } = useAuth().authData?.userInfo ?? {};
  const weighedKg = presentWeightKg({
    profileKg: userPrivateMeta?.weightKg,
    toldAt: getNutritionGoalProfile().weightToldAt,
    weighIns: weightLogs,
  });
  return useMemo(
    () => (isTargetRead && areWeightsRead ? { target, weighedKg } : undefined),
    [target, weighedKg, isTargetRead, areWeightsRead],
  );
}
