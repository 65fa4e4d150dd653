import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

/** Runs from 0 to 1 once, for bars that fill when their page opens. */
export function useFillProgress(duration = 720) {
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(reducedMotion ? 1 : withTiming(1, { duration }));
  }, [duration, progress, reducedMotion]);
  return progress;
}
