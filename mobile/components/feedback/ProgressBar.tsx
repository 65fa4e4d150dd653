/*
 * Draws a bar that moves to each new progress, and tells screen readers the percentage. One
 * clamped share feeds both: the bar gets there over time, while the percentage has the new value
 * at once.
 */
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '../theme/useMobileTheme';

interface ProgressBarProps {
  /** From 0 to 1. */
  progress: number;
  accessibilityLabel: string;
}

/** How far something has come. */
export function ProgressBar({ progress, accessibilityLabel }: ProgressBarProps) {
  const { primaryButton, text } = useThemeColors();
  const reducedMotion = useReducedMotion();
  // A progress of 1.2 counts as 1 and one of -0.1 as 0, which keeps both the width and the
  // percentage between 0 and 100.
  const share = clamp(progress, 0, 1);
  // A new share starts a new movement of 420 ms. A duration of 0 puts the bar there without one.
  const shown = useDerivedValue(
    () => withTiming(share, { duration: reducedMotion ? 0 : 420 }),
    [reducedMotion, share],
  );
  const filled = useAnimatedStyle(() => ({ width: `${shown.value * 100}%` }));
  return (
    <View
      role="progressbar"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      style={[styles.track, { backgroundColor: colorWithOpacity(text, 0.16) }]}
    >
      <Animated.View style={[styles.bar, { backgroundColor: primaryButton }, filled]} />
    </View>
  );
}

/**
 * The hidden overflow cuts the bar to the track's round ends.
 */
const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 2, overflow: 'hidden' },
  bar: { height: 4, borderRadius: 2 },
});
