import { useEffect } from 'react';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { MaskRow, type MaskRowProps } from './MaskRow';

interface RiseInProps extends MaskRowProps {
  delay?: number;
  duration?: number;
  reduceMotion: boolean;
}

/** Its content comes up from behind the line below it. */
export function RiseIn({ height, delay = 0, duration = 520, reduceMotion, children, style }: RiseInProps) {
  const risen = useSharedValue(reduceMotion ? 1 : 0);
  useEffect(() => {
    if (reduceMotion) return risen.set(1);
    risen.set(withDelay(delay, withTiming(1, { duration, easing: Easing.out(Easing.cubic) })));
  }, [delay, duration, reduceMotion, risen]);
  const rising = useAnimatedStyle(
    () => ({
      opacity: interpolate(risen.value, [0, 0.3], [0, 1], 'clamp'),
      transform: [{ translateY: height * (1 - risen.value) }],
    }),
    [height],
  );
  return (
    <MaskRow height={height} style={style}>
      <Animated.View style={rising}>{children}</Animated.View>
    </MaskRow>
  );
}
