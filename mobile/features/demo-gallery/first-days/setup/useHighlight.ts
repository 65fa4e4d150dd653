import { useEffect, useState } from 'react';
import { ReduceMotion, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const CLEAR_MS = 1200;

/** Lights up what was marked last, for a moment. */
export function useHighlight() {
  const reducedMotion = useReducedMotion();
  const light = useSharedValue(0);
  const [marked, mark] = useState<string | null>(null);
  useEffect(() => {
    if (marked === null) return undefined;
    const [up, hold, down] = reducedMotion ? [0, 900, 0] : [220, 460, 260];
    light.set(0);
    light.set(
      withSequence(
        ReduceMotion.Never, // the hold would be left out, and with it the light
        withTiming(1, { duration: up }),
        withDelay(hold, withTiming(0, { duration: down })),
      ),
    );
    const timer = setTimeout(() => mark(null), CLEAR_MS);
    return () => clearTimeout(timer);
  }, [light, marked, reducedMotion]);
  return { light, marked, mark };
}
