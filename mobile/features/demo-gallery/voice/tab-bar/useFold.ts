import { useEffect } from 'react';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const FOLD_TIMING = { duration: 360, easing: Easing.inOut(Easing.cubic) };

/** 0 while the bar is itself, 1 once it is folded and carries the session. */
export function useFold(isFolded: boolean, onUnfolded?: () => void) {
  const reducedMotion = useReducedMotion();
  const fold = useSharedValue(0);
  useEffect(() => {
    const timing = reducedMotion ? { duration: 0 } : FOLD_TIMING;
    fold.set(
      withTiming(isFolded ? 1 : 0, timing, (isWhole) => {
        'worklet';
        if (isWhole && !isFolded && onUnfolded) scheduleOnRN(onUnfolded);
      }),
    );
  }, [fold, isFolded, onUnfolded, reducedMotion]);
  return fold;
}
