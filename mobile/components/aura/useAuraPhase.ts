import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { CYCLE_MS } from './auraColors';

const ROUND = { duration: CYCLE_MS, easing: Easing.linear };

/** Runs from 0 to 1 in every cycle of the aura, and stays at 0 while it is still. */
export function useAuraPhase(isStill = false) {
  const phase = useSharedValue(0);
  useEffect(() => {
    if (isStill) return;
    phase.set(withRepeat(withTiming(1, ROUND), -1, false, undefined, ReduceMotion.Never));
    return () => {
      cancelAnimation(phase);
      phase.set(0);
    };
  }, [isStill, phase]);
  return phase;
}
