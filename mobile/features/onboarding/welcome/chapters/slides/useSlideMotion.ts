import { useEffect } from 'react';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';

/** How long each slide shows, and how long it takes to give way. */
export const SLIDE_MS = 3400;
const FADE_MS = 700;
const STILL_FADE_MS = 250;

/** A slide comes and goes softly, and drifts all the while that it can be seen. */
export function useSlideMotion(active: boolean, reduceMotion: boolean) {
  const opacity = useSharedValue(active ? 1 : 0);
  const drift = useSharedValue(reduceMotion ? 1 : 0);
  useEffect(() => {
    const duration = reduceMotion ? STILL_FADE_MS : FADE_MS;
    opacity.set(withTiming(active ? 1 : 0, { duration, easing: Easing.inOut(Easing.quad) }));
    if (!active || reduceMotion) return;
    drift.set(0);
    drift.set(withTiming(1, { duration: SLIDE_MS + FADE_MS, easing: Easing.out(Easing.quad) }));
  }, [active, drift, opacity, reduceMotion]);
  return { opacity, drift };
}
