import { useCallback } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface Shake {
  amplitude?: number;
  haptic?: boolean;
  /** Where it goes in turn, with the time that each way takes. They replace the amplitude, and stay the same. */
  ways?: readonly (readonly [offset: number, duration: number])[];
}

const EASING = Easing.inOut(Easing.quad);
const STEP_MS = 55;

/** Shakes a view sideways, to say no to what was entered. */
export function useShake({ amplitude = 8, haptic = true, ways }: Shake = {}) {
  const reducedMotion = useReducedMotion();
  const offset = useSharedValue(0);
  const shake = useCallback(() => {
    if (haptic) haptics.error();
    if (reducedMotion) return;
    const steps = [-amplitude, amplitude, -0.6 * amplitude, 0.6 * amplitude, 0];
    const path = ways ?? steps.map((step) => [step, STEP_MS] as const);
    offset.set(
      withSequence(...path.map(([step, duration]) => withTiming(step, { duration, easing: EASING }))),
    );
  }, [amplitude, haptic, offset, reducedMotion, ways]);
  const animatedStyle = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  return { animatedStyle, shake };
}
