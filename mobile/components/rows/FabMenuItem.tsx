import { type ReactNode, useEffect } from 'react';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface FabMenuItemProps {
  /** The position in the menu. */
  index: number;
  /** Where the item starts from, in points below its place. */
  distance: number;
  children: ReactNode;
}

const STEP_MS = 40;
const MOVE = { mass: 1, damping: 18, stiffness: 240 };
const GROW = { mass: 1, damping: 16, stiffness: 260 };

/** One item of a floating button's menu, which opens one after another. */
export function FabMenuItem({ index, distance, children }: FabMenuItemProps) {
  const reducedMotion = useReducedMotion();
  const offset = useSharedValue(distance);
  const opacity = useSharedValue(0);
  const scale = useSharedValue(0.3);

  useEffect(() => {
    const delay = reducedMotion ? 0 : index * STEP_MS;
    offset.set(withDelay(delay, withSpring(0, MOVE)));
    opacity.set(withDelay(delay, withTiming(1, { duration: 200 })));
    scale.set(withDelay(delay, withSpring(1, GROW)));
  }, [index, offset, opacity, reducedMotion, scale]);

  const entrance = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ translateY: offset.value }, { scale: scale.value }],
  }));
  return <Animated.View style={[{ alignItems: 'flex-end' }, entrance]}>{children}</Animated.View>;
}
