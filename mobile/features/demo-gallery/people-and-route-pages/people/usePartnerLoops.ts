/*
 * Runs three endless animations on shared values for the caller to draw with, or, under reduced
 * motion, shows the partner's values and starts no swing.
 */
import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const SWING = { duration: 1900, easing: Easing.inOut(Easing.quad) };

/** Two phones that sway, in degrees, and a partner's values that come and go. */
export function usePartnerLoops() {
  const reducedMotion = useReducedMotion();
  // Also where each swing ends, so a new round starts without a jump; the same holds for 5 below.
  const ownTilt = useSharedValue(-5);
  const partnerTilt = useSharedValue(5);
  const reveal = useSharedValue(0);
  useEffect(() => {
    if (reducedMotion) {
      reveal.set(1);
      return undefined;
    }
    const swing = (there: number, back: number) =>
      withRepeat(withSequence(withTiming(there, SWING), withTiming(back, SWING)), -1);
    ownTilt.set(swing(-2, -5));
    partnerTilt.set(swing(13, 5));
    const come = withTiming(1, { duration: 1500, easing: Easing.out(Easing.quad) });
    const go = withTiming(0, { duration: 900, easing: Easing.in(Easing.quad) });
    // One round lasts 1500 + 500 + 900 = 2900 ms against 3800 for a swing, so the two don't keep
    // step.
    reveal.set(withRepeat(withSequence(come, withDelay(500, go)), -1));
    // A repeat of -1 never ends by itself, so it is cancelled on unmount and before the effect
    // runs again.
    return () => [ownTilt, partnerTilt, reveal].forEach(cancelAnimation);
  }, [ownTilt, partnerTilt, reducedMotion, reveal]);
  return { ownTilt, partnerTilt, reveal };
}
