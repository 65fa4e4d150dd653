import { type DimensionValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '../theme/useMobileTheme';
import { countBone } from './bonesShown';

interface BoneProps {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number | undefined;
  /** Milliseconds before it starts to breathe; rows are staggered with it. */
  delay?: number | undefined;
  style?: StyleProp<ViewStyle>;
}

const BREATH = { duration: 850 };

/** A quiet block in the place of content that is still loading. */
export function Bone({ width = '100%', height = 14, borderRadius = 4, delay = 0, style }: BoneProps) {
  const { skeleton } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const opacity = useSharedValue(1);
  useEffect(countBone, []);

  useEffect(() => {
    if (reducedMotion) return;
    opacity.set(withDelay(delay, withRepeat(withTiming(0.45, BREATH), -1, true)));
    return () => {
      cancelAnimation(opacity);
      opacity.set(1);
    };
  }, [delay, opacity, reducedMotion]);

  const breathing = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View
      aria-hidden
      style={[styles.bone, { width, height, borderRadius, backgroundColor: skeleton }, style, breathing]}
    />
  );
}

const styles = StyleSheet.create({ bone: { maxWidth: '100%' } });
