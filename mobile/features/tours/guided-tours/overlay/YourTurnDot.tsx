/*
 * Draws a dot that swells and fades in an endless loop, driven by one shared value between 0 and
 * 1.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const HALF = { duration: 620, easing: Easing.inOut(Easing.quad) };

/** Pulses where people are to try what a card shows. */
export function YourTurnDot({ color }: { color: string }) {
  const reducedMotion = useReducedMotion();
  const swell = useSharedValue(0);
  useEffect(() => {
    // The value then stays at 0, which leaves a still dot at 0.45 opacity.
    if (reducedMotion) return;
    // Endless, and every other run goes backwards, so a whole pulse takes 1240 ms.
    swell.set(withRepeat(withTiming(1, HALF), -1, true));
    return () => {
      cancelAnimation(swell);
      swell.set(0);
    };
  }, [reducedMotion, swell]);
  // Scale runs from 0.85 to 1.15.
  const pulse = useAnimatedStyle(() => ({
    opacity: 0.45 + 0.55 * swell.value,
    transform: [{ scale: 0.85 + 0.3 * swell.value }],
  }));
  return <Animated.View aria-hidden style={[styles.dot, { backgroundColor: color }, pulse]} />;
}

const styles = StyleSheet.create({ dot: { width: 10, height: 10, borderRadius: 5 } });
