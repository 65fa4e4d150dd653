import { useCallback } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const STEP = { duration: 55, easing: Easing.inOut(Easing.quad) };

/** Shakes a view sideways, to say no to what was entered. */
export function useShake({ amplitude = 8, haptic = true } = {}) {
  const reducedMotion = useReducedMotion();
  const offset = useSharedValue(0);
  const shake = useCallback(() => {
    if (haptic) haptics.error();
    if (reducedMotion) return;
    const steps = [-amplitude, amplitude, -0.6 * amplitude, 0.6 * amplitude, 0];
    offset.set(withSequence(...steps.map((step) => withTiming(step, STEP))));
  }, [amplitude, haptic, offset, reducedMotion]);
  const animatedStyle = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  return { animatedStyle, shake };
}
