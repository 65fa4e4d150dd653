import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Icon } from '#/components/type/Icon';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface DoubleCheckSparkleProps {
  color: string;
  size?: number | undefined;
}

const PULSE = { duration: 900, easing: Easing.inOut(Easing.quad) };
const STILL = 0.8;

/** Marks what is being looked up a second time. */
export function DoubleCheckSparkle({ color, size = 15 }: DoubleCheckSparkleProps) {
  const reducedMotion = useReducedMotion();
  const opacity = useSharedValue(1);
  useEffect(() => {
    if (reducedMotion) {
      opacity.set(STILL);
      return;
    }
    opacity.set(1);
    opacity.set(withRepeat(withTiming(0.45, PULSE), -1, true));
    return () => cancelAnimation(opacity);
  }, [opacity, reducedMotion]);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View style={pulse}>
      <Icon name="sparkles" size={size} color={color} />
    </Animated.View>
  );
}
