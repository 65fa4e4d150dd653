import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Line } from 'react-native-svg';

const AnimatedLine = Animated.createAnimatedComponent(Line);

interface DrawnRuleProps {
  width: number;
  color: string;
  animate: boolean;
  delay?: number;
}

/** A line that is drawn from its left end. */
export function DrawnRule({ width, color, animate, delay = 0 }: DrawnRuleProps) {
  const drawn = useSharedValue(animate ? 0 : 1);
  useEffect(() => {
    if (!animate || width <= 0) return drawn.set(1);
    drawn.set(0);
    return drawn.set(withDelay(delay, withTiming(1, { duration: 720, easing: Easing.out(Easing.cubic) })));
  }, [animate, delay, drawn, width]);
  const growing = useAnimatedProps(() => ({ strokeDashoffset: width * (1 - drawn.value) }), [width]);
  if (width <= 0) return null;
  return (
    <Svg aria-hidden width={width} height={2}>
      <AnimatedLine
        x1={0}
        y1={1}
        x2={width}
        y2={1}
        stroke={color}
        strokeWidth={1.5}
        strokeDasharray={[width, width]}
        animatedProps={growing}
      />
    </Svg>
  );
}
