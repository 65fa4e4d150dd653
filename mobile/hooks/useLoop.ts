import { useEffect } from 'react';
import {
  cancelAnimation,
  type EasingFunction,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from './useReducedMotion';

interface Loop {
  duration: number;
  easing: EasingFunction;
  /** How long it waits at its start, each time. */
  delay?: number;
  /** Goes back the way it came, and does not begin anew. */
  returns?: boolean;
  /** Where it rests for people who want less motion. The default is its start. */
  rest?: number;
}

/** A value that goes from 0 to 1 without end. `loop` stays the same. */
export function useLoop(loop: Loop, isGoing = true) {
  const isStill = useReducedMotion() || !isGoing;
  const progress = useSharedValue(0);
  useEffect(() => {
    const { duration, easing, delay = 0, returns = false, rest = 0 } = loop;
    progress.set(isStill ? rest : 0);
    if (isStill) return undefined;
    const once = withTiming(1, { duration, easing });
    progress.set(withRepeat(delay > 0 ? withDelay(delay, once) : once, -1, returns));
    return () => cancelAnimation(progress);
  }, [isStill, loop, progress]);
  return progress;
}
