import { readFastingConfig } from '@corvanta/shared/src/nutrition/fasting';
import { useMemo } from 'react';
import { useLocalActiveTarget } from './useLocalNutrition';

/** The person's eating window, or null without one. */
export function useFastingConfig() {
  const target = useLocalActiveTarget();
  return useMemo(() => readFastingConfig(target), [target]);
}
