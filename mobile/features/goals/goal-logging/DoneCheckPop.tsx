import { type ReactNode, useEffect, useRef } from 'react';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { haptics } from '#/lib/haptics/haptics';

/** A mark that swells when what it stands for gets done. */
export function DoneCheckPop({ done, children }: { done: boolean; children: ReactNode }) {
  const reducedMotion = useReducedMotion();
  const scale = useSharedValue(1);
  const was = useRef(done);
  useEffect(() => {
    const isNew = done && !was.current;
    was.current = done;
    if (!isNew) return;
    haptics.success();
    if (!reducedMotion) scale.set(withSequence(withSpring(1.25), withSpring(1)));
  }, [done, reducedMotion, scale]);
  const pop = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
  return <Animated.View style={pop}>{children}</Animated.View>;
}
