import { type ReactNode, useEffect, useRef } from 'react';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useOnboardingMotion } from './onboardingMotion';

const TICK = { mass: 0.6, damping: 9, stiffness: 160 };
const SHIFT = 9;

/** A number that comes from below when it has grown, and from above when it has shrunk. */
export function TickerText({ value, children }: { value: number; children: ReactNode }) {
  const { reducedMotion } = useOnboardingMotion();
  const progress = useSharedValue(1);
  const offset = useSharedValue(0);
  const last = useRef(value);
  useEffect(() => {
    const direction = Math.sign(value - last.current);
    last.current = value;
    if (direction === 0 || reducedMotion) return;
    offset.set(direction * SHIFT);
    progress.set(0);
    progress.set(withSpring(1, TICK));
  }, [offset, progress, reducedMotion, value]);
  const ticking = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [0, 1], [0.45, 1], 'clamp'),
    transform: [
      { translateY: offset.value * (1 - progress.value) },
      { scale: interpolate(progress.value, [0, 1], [1.08, 1], 'clamp') },
    ],
  }));
  return <Animated.View style={ticking}>{children}</Animated.View>;
}
