/*
 * Draws a ring that grows and fades once after mounting, both driven by one shared value that runs
 * from 0 to 1.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const SIZE = 64;
const PLAY = { duration: 480, easing: Easing.out(Easing.quad) };

/** Spreads once from the point at which it is placed. */
export function ShockRing({ color, x, y }: { color: string; x: number; y: number }) {
  const progress = useSharedValue(0);
  useEffect(() => progress.set(withTiming(1, PLAY)), [progress]);
  // It begins at opacity 0.55 and about 22 points across (64 * 0.35), and ends invisible at 128
  // points (64 * 2).
  const motion = useAnimatedStyle(() => ({
    opacity: 0.55 * (1 - progress.value),
    transform: [{ scale: 0.35 + 1.65 * progress.value }],
  }));
  return (
    <Animated.View
      style={[styles.ring, { borderColor: color, left: x - SIZE / 2, top: y - SIZE / 2 }, motion]}
    />
  );
}

const styles = StyleSheet.create({
  ring: { position: 'absolute', width: SIZE, height: SIZE, borderRadius: SIZE / 2, borderWidth: 2 },
});
