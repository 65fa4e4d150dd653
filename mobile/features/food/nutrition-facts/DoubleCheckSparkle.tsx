import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { Icon } from '#/components/type/Icon';
import { useLoop } from '#/hooks/useLoop';

interface DoubleCheckSparkleProps {
  color: string;
  size?: number | undefined;
}

const PULSE = { duration: 900, easing: Easing.inOut(Easing.quad), returns: true, rest: 0.4 };

/** Marks what is being looked up a second time. */
export function DoubleCheckSparkle({ color, size = 15 }: DoubleCheckSparkleProps) {
  const fading = useLoop(PULSE);
  const pulse = useAnimatedStyle(() => ({ opacity: 1 - 0.55 * fading.value }));
  return (
    <Animated.View style={pulse}>
      <Icon name="sparkles" size={size} color={color} />
    </Animated.View>
  );
}
