import { useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

/** The seconds since the first frame, on the UI thread. With less motion, time stands still. */
export function useSeconds() {
  const isStill = useReducedMotion();
  const seconds = useSharedValue(0);
  useFrameCallback(({ timeSinceFirstFrame }) => seconds.set(timeSinceFirstFrame / 1000), !isStill);
  return seconds;
}
