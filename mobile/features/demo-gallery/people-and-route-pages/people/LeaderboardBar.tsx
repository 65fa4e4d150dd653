/*
 * Fills a track to a given share, and slides to the new width over 480 ms when that share changes.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface LeaderboardBarProps {
  /** The share that is filled, from 0 to 1. */
  fraction: number;
  color: string;
}

/**
 * Keeps a sliver in sight: a fraction of 0.01 would be 1% wide, and is drawn at 3%.
 */
const LEAST_PERCENT = 3;

/** How much somebody has, beside others. */
export function LeaderboardBar({ fraction, color }: LeaderboardBarProps) {
  const reduced = useReducedMotion();
  // Begins at the first fraction, so a bar stands filled when it mounts and moves only on later
  // changes.
  const shown = useSharedValue(fraction);
  useEffect(() => {
    // With reduced motion the new width is set at once, with no slide.
    shown.set(reduced ? fraction : withTiming(fraction, { duration: 480 }));
  }, [fraction, reduced, shown]);
  const filled = useAnimatedStyle(() => ({ width: `${Math.max(LEAST_PERCENT, shown.value * 100)}%` }));
  return (
    <View style={[styles.track, { backgroundColor: colorWithOpacity(color, 0.16) }]}>
      <Animated.View style={[styles.fill, { backgroundColor: color }, filled]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, borderRadius: 4, overflow: 'hidden' },
  fill: { height: 8, borderRadius: 4 },
});
