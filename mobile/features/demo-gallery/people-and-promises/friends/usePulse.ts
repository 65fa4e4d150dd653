import { useEffect, useRef } from 'react';
import { useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

/** Lights up for a moment whenever what it watches changes, and not when it is first seen. */
export function usePulse(watched: string) {
  const reducedMotion = useReducedMotion();
  const pulse = useSharedValue(0);
  const last = useRef(watched);
  useEffect(() => {
    if (last.current === watched) return;
    last.current = watched;
    if (reducedMotion) return;
    pulse.set(withSequence(withTiming(1, { duration: 140 }), withTiming(0, { duration: 460 })));
  }, [pulse, reducedMotion, watched]);
  return pulse;
}
