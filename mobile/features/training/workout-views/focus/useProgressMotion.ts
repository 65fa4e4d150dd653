import { useEffect, useRef } from 'react';
import { Easing, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';

const GROW_MS = 320;
const SHRINK_MS = 160;

/** A progress from 0 to 1 that glides to each new value. The first one simply stands there. */
export function useProgressMotion(progress: number, reducedMotion: boolean): SharedValue<number> {
  const shown = useSharedValue(progress);
  const previous = useRef(progress);
  useEffect(() => {
    if (progress === previous.current) return;
    const duration = progress > previous.current ? GROW_MS : SHRINK_MS;
    previous.current = progress;
    shown.set(
      reducedMotion ? progress : withTiming(progress, { duration, easing: Easing.out(Easing.cubic) }),
    );
  }, [progress, reducedMotion, shown]);
  return shown;
}
