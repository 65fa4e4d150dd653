/*
 * Returns an animated style driven by one shared value, which an effect runs from 0 to 1 on mount
 * and after each change of `trigger`. An object made anew in each render would start it every
 * time.
 */
import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

/** Lets what follows a choice rise into place whenever the choice changes. */
export function useSettleStyle(trigger: unknown, distance = 6) {
  const reducedMotion = useReducedMotion();
  const settled = useSharedValue(1);
  useEffect(() => {
    // The jump to 0 comes first because timing starts at the current value: from 1 to 1 nothing
    // would move.
    settled.set(reducedMotion ? 1 : 0);
    if (!reducedMotion) settled.set(withTiming(1, { duration: 260 }));
  }, [reducedMotion, settled, trigger]);
  return useAnimatedStyle(() => ({
    opacity: 0.4 + 0.6 * settled.value,
    transform: [{ translateY: (1 - settled.value) * distance }],
  }));
}
