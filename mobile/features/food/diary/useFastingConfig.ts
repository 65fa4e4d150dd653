import { readFastingConfig } from '@corvanta/shared/src/food/nutrition/fasting/fasting';
import { useMemo } from 'react';
import { useLocalActiveTargetState } from './useLocalNutrition';

/** The person's eating window: null without one, and until it has been read. */
export function useFastingConfigState() {
  const { target, ready } = useLocalActiveTargetState();
  return { config: useMemo(() => readFastingConfig(target), [target]), ready };
}

export const useFastingConfig = () => useFastingConfigState().config;
