import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '../theme/useMobileTheme';

interface MuscleUsageDotsProps {
  /** To the most used group, from 0 to 1. */
  relative: number;
  accentColor: string;
  style?: StyleProp<ViewStyle>;
}

const DOTS = [0, 1, 2, 3, 4];

/** How much a muscle group does, in dots that light up one after another. */
export function MuscleUsageDots({ relative, accentColor, style }: MuscleUsageDotsProps) {
  const { textSecondary } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(reducedMotion ? 1 : withTiming(1, { duration: 700 }));
  }, [progress, reducedMotion]);
  const filled = Math.min(DOTS.length, Math.max(1, Math.round(relative * DOTS.length)));
  return (
    <View aria-hidden style={[styles.dots, style]}>
      {DOTS.map((index) => (
        <View key={index} style={[styles.dot, { backgroundColor: `${textSecondary}33` }]}>
          {index < filled && <Light index={index} progress={progress} color={accentColor} />}
        </View>
      ))}
    </View>
  );
}

function Light({ index, progress, color }: { index: number; progress: SharedValue<number>; color: string }) {
  const start = Math.min(0.12 * index, 0.6);
  const lit = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [start, Math.min(1, start + 0.4)], [0, 1], 'clamp'),
  }));
  return <Animated.View style={[styles.dot, { backgroundColor: color }, lit]} />;
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', gap: 3 },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
