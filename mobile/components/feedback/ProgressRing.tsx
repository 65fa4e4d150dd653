import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '#/components/theme/useMobileTheme';

interface ProgressRingProps {
  size: number;
  /** How wide the ring is. Without it, the width fits the size. */
  stroke?: number | undefined;
  /** From 0 to 1, clockwise from the top. */
  progress: number;
  color?: string | undefined;
  trackColor?: string | undefined;
  children?: ReactNode;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** Clocks are drawn four times a second, and the arc moves smoothly in between. */
const GLIDE = { duration: 250, easing: Easing.linear };

/** A circle filled by a progress around what it is about. */
export function ProgressRing({ size, stroke, progress, color, trackColor, children }: ProgressRingProps) {
  const { border, text } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const held = Math.min(1, Math.max(0, progress));
  const shown = useSharedValue(held);
  useEffect(() => shown.set(reducedMotion ? held : withTiming(held, GLIDE)), [held, reducedMotion, shown]);

  const strokeWidth = stroke ?? Math.max(10, Math.round(size * 0.06));
  const radius = (size - strokeWidth) / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none' };
  const arc = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - shown.value) }));
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size}>
          <Circle {...circle} stroke={trackColor ?? border} />
          {held > 0 && (
            <AnimatedCircle
              {...circle}
              stroke={color ?? text}
              strokeLinecap="round"
              strokeDasharray={[length, length]}
              transform={`rotate(-90 ${size / 2} ${size / 2})`}
              animatedProps={arc}
            />
          )}
        </Svg>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ring: { alignItems: 'center', justifyContent: 'center' } });
