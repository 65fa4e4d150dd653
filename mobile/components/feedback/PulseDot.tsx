/*
 * Fades a dot out and in without end through one shared opacity, or leaves it fully visible when
 * motion is reduced.
 */
import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface PulseDotProps {
  color: string;
  size?: number;
  /** How faint it becomes, and how long that takes in milliseconds. */
  faintest?: number;
  duration?: number;
}

/** A small dot that says that something is live. */
export function PulseDot({ color, size = 8, faintest = 0.35, duration = 600 }: PulseDotProps) {
  const reducedMotion = useReducedMotion();
  const opacity = useSharedValue(1);
  useEffect(() => {
    if (reducedMotion) return;
    // The repeat runs back and forth, so a whole pulse takes twice `duration`, 1.2 seconds by
    // default.
    opacity.set(withRepeat(withTiming(faintest, { duration }), -1, true));
    // Cancelling alone would leave the dot as faint as it was at that moment, for example when
    // reduced motion is switched on.
    return () => {
      cancelAnimation(opacity);
      opacity.set(1);
    };
  }, [duration, faintest, opacity, reducedMotion]);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const dot = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  return <Animated.View aria-hidden style={[dot, pulse]} />;
}
