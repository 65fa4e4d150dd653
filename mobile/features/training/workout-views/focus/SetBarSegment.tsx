import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useProgressMotion } from './useProgressMotion';

interface SetBarSegmentProps {
  /** From 0 to 1. */
  progress: number;
  trackColor: string;
  reducedMotion: boolean;
}

/** Phones drop a view that is scaled to nothing, and with it the animation back. */
const LEAST_SCALE = 0.001;

/** One set of the bar above an exercise's sets. */
export const SetBarSegment = memo(function SetBarSegment({
  progress,
  trackColor,
  reducedMotion,
}: SetBarSegmentProps) {
  const { success } = useThemeColors();
  const shown = useProgressMotion(progress, reducedMotion);
  const fill = useAnimatedStyle(() => ({ transform: [{ scaleX: Math.max(LEAST_SCALE, shown.value) }] }));
  return (
    <View style={[styles.track, { backgroundColor: trackColor }]}>
      <Animated.View style={[styles.fill, { backgroundColor: success }, fill]} />
    </View>
  );
});

const styles = StyleSheet.create({
  track: { flex: 1, height: 6, borderRadius: 3, overflow: 'hidden' },
  fill: { ...StyleSheet.absoluteFill, transformOrigin: 'left' },
});
