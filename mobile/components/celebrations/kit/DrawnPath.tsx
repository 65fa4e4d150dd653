import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import { Path } from 'react-native-svg';

const AnimatedPath = Animated.createAnimatedComponent(Path);

interface DrawnPathProps {
  clock: SharedValue<number>;
  /** A worklet: how much of it is drawn, from 0 to 1. */
  drawn: (ms: number) => number;
  d: string;
  /** At least as long as the line. */
  length: number;
  stroke: string;
  strokeWidth: number;
  opacity?: number;
}

/** A line inside a drawing that draws itself from its start. */
export function DrawnPath({ clock, drawn, length, ...line }: DrawnPathProps) {
  const look = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - drawn(clock.value)) }));
  return (
    <AnimatedPath
      {...line}
      fill="none"
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeDasharray={[length, length]}
      animatedProps={look}
    />
  );
}
