import { type ReactNode, useEffect } from 'react';
import { Easing, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { RingFrame, ringLength } from './RingFrame';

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

/** Clocks are drawn four times a second, and the arc moves smoothly in between. */
const GLIDE = { duration: 250, easing: Easing.linear };

/** A circle filled by a progress around what it is about. */
export function ProgressRing({ size, stroke, progress, color, trackColor, children }: ProgressRingProps) {
  const { border, text } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const held = Math.min(1, Math.max(0, progress));
  const shown = useSharedValue(held);
  useEffect(() => shown.set(reducedMotion ? held : withTiming(held, GLIDE)), [held, reducedMotion, shown]);

  const width = stroke ?? Math.max(10, Math.round(size * 0.06));
  const length = ringLength(size, width);
  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - shown.value) }));
  return (
    <RingFrame
      size={size}
      stroke={width}
      trackColor={trackColor ?? border}
      arc={held > 0 ? { stroke: color ?? text, animatedProps } : null}
    >
      {children}
    </RingFrame>
  );
}
