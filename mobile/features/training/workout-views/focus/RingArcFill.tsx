import { memo } from 'react';
import Animated, { useAnimatedProps } from 'react-native-reanimated';
import { Path } from 'react-native-svg';
import { useProgressMotion } from './useProgressMotion';

export interface RingArc {
  /** The arc's path text. */
  d: string;
  /** Its length in the path's units. */
  length: number;
}

interface RingArcFillProps {
  arc: RingArc;
  /** From 0 to 1. */
  progress: number;
  color: string;
  strokeWidth: number;
  reducedMotion: boolean;
}

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** An arc that is drawn as far as the progress goes. At 0 its round ends are hidden, too. */
export const RingArcFill = memo(function RingArcFill({
  arc: { d, length },
  progress,
  color,
  strokeWidth,
  reducedMotion,
}: RingArcFillProps) {
  const shown = useProgressMotion(progress, reducedMotion);
  const dash = useAnimatedProps(() => ({ strokeDashoffset: (length + strokeWidth) * (1 - shown.value) }));
  return (
    <AnimatedPath
      d={d}
      fill="none"
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeDasharray={[length, length + 2 * strokeWidth]}
      animatedProps={dash}
    />
  );
});
