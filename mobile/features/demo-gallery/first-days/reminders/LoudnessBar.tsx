/*
 * Draws a track whose fill grows to a given fraction of its measured width. The caller owns the
 * shared progress value, so several bars can fill in step.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useShownWidth } from '#/hooks/useShownWidth';

interface LoudnessBarProps {
  /** From 0, silent, to 1. */
  fraction: number;
  color: string;
  /** From 0 to 1, how far it has filled. */
  progress: SharedValue<number>;
}

export function LoudnessBar({ fraction, color, progress }: LoudnessBarProps) {
  const { borderLight } = useThemeColors();
  const [width, onLayout] = useShownWidth();
  // At a width of 300 and a fraction of 0.25, the fill is 37.5 wide halfway and 75 at the end.
  const filled = useAnimatedStyle(() => ({ width: progress.value * fraction * width }), [fraction, width]);
  return (
    <View aria-hidden onLayout={onLayout} style={[styles.track, { backgroundColor: borderLight }]}>
      <Animated.View style={[styles.fill, { backgroundColor: color }, filled]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, borderRadius: 4, overflow: 'hidden' },
  fill: { height: 8 },
});
