import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

/** More than three changes of light in a second can cause a seizure. */
const LEAST_STEP_MS = 350;

interface StrobeProps {
  colors: readonly string[];
  stepMs: number;
}

/** Bathes the screen in one colour after another. It stands still for people who want less motion. */
export function Strobe({ colors, stepMs }: StrobeProps) {
  const isStill = useReducedMotion();
  const progress = useSharedValue(0);
  const steps = colors.length;
  const key = colors.join();
  useEffect(() => {
    progress.set(0);
    if (isStill || steps < 2) return undefined;
    const duration = steps * Math.max(LEAST_STEP_MS, stepMs);
    progress.set(withRepeat(withTiming(steps, { duration, easing: Easing.linear }), -1));
    return () => cancelAnimation(progress);
  }, [isStill, key, progress, stepMs, steps]);
  const style = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      progress.get(),
      [...colors.keys(), steps],
      [...colors, colors[0] ?? 'transparent'],
    ),
  }));
  return <Animated.View style={[StyleSheet.absoluteFill, styles.light, style]} />;
}

const styles = StyleSheet.create({ light: { pointerEvents: 'none' } });
