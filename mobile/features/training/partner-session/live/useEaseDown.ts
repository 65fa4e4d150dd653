import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';

const FADE_MS = 240;
const DROP = 18;

/** Something that slides down to its place when it is first shown. */
export function useEaseDown() {
  const opacity = useSharedValue(0);
  const offset = useSharedValue(-DROP);
  useEffect(() => {
    opacity.value = withTiming(1, { duration: FADE_MS });
    offset.value = withSpring(0, { mass: 1, damping: 18, stiffness: 220 });
  }, [offset, opacity]);
  return useAnimatedStyle(() => ({ opacity: opacity.value, transform: [{ translateY: offset.value }] }));
}
