import { useEffect } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const GROWTH = { duration: 500 };

/** Goes from 0 to 1 each time that other bars appear. */
export function useGrowth(shown: string): SharedValue<number> {
  const reducedMotion = useReducedMotion();
  const growth = useSharedValue(reducedMotion ? 1 : 0);
  useEffect(() => {
    if (reducedMotion) return growth.set(1);
    growth.set(0);
    growth.set(withTiming(1, GROWTH));
  }, [growth, reducedMotion, shown]);
  return growth;
}
