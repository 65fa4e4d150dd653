import { useEffect } from 'react';
import { cancelAnimation, Easing, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { haptics } from '#/lib/haptics/haptics';

const BREATH = { duration: 1500, easing: Easing.inOut(Easing.quad) };
const FELT_AFTER_MS = 540;

/** Breathes until something is revealed, and then opens it. */
export function useReveal(isRevealed: boolean) {
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(0);
  const pulse = useSharedValue(0);
  useEffect(() => {
    if (!isRevealed) {
      progress.set(0);
      return undefined;
    }
    if (reducedMotion) {
      progress.set(1);
      haptics.success();
      return undefined;
    }
    progress.set(withTiming(1, { duration: 660, easing: Easing.out(Easing.cubic) }));
    const timer = setTimeout(haptics.success, FELT_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isRevealed, progress, reducedMotion]);
  useEffect(() => {
    if (isRevealed || reducedMotion) return undefined;
    pulse.set(withRepeat(withTiming(1, BREATH), -1, true));
    return () => {
      cancelAnimation(pulse);
      pulse.set(0);
    };
  }, [isRevealed, pulse, reducedMotion]);
  return { progress, pulse };
}
