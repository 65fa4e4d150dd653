/*
 * Clips its children in a box whose height springs after theirs. The content lies absolutely
 * inside the box, so it can be measured at its own height however low the box is at the moment.
 * Each measurement becomes the goal for the box.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

const SETTLE_SPRING = { damping: 30, stiffness: 260, mass: 1 };

interface SpringHeightProps {
  open: boolean;
  reducedMotion: boolean;
  children: ReactNode;
}

/** A box that follows the height of what is in it. */
export function SpringHeight({ open, reducedMotion, children }: SpringHeightProps) {
  const [measured, setMeasured] = useState<number | null>(null);
  const height = useSharedValue(0);
  // Turns true one frame after the first measurement. Until then the box takes its height at once,
  // without a spring.
  const mayMove = useRef(false);
  // Closing keeps the last measurement, so a box that opens again has its goal at once.
  const goal = open ? (measured ?? 0) : 0;
  useEffect(() => {
    height.set(mayMove.current && !reducedMotion ? withSpring(goal, SETTLE_SPRING) : goal);
    if (measured === null || mayMove.current) return undefined;
    // The first height is no change.
    const frame = requestAnimationFrame(() => (mayMove.current = true));
    // If a dependency changes before the frame comes, this cancels it and the next run asks for
    // another.
    return () => cancelAnimationFrame(frame);
  }, [goal, height, measured, reducedMotion]);
  const box = useAnimatedStyle(() => ({ height: height.value }));
  return (
    <Animated.View style={[styles.box, box]}>
      <View style={styles.content} onLayout={({ nativeEvent: { layout } }) => setMeasured(layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
});
