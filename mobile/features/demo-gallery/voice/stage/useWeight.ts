import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

/** Follows a share from 0 to 1 on the UI thread, so that drawings blend from one status into the next. */
export function useWeight(target: number, duration: number) {
  const reducedMotion = useReducedMotion();
  const weight = useSharedValue(target);
  useEffect(() => {
    weight.set(reducedMotion ? target : withTiming(target, { duration }));
  }, [duration, reducedMotion, target, weight]);
  return weight;
}
