import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { useLoop } from '#/hooks/useLoop';
import { Icon } from '../type/Icon';

const TURN = { duration: 14_000, easing: Easing.linear };

interface FrozenSnowflakeProps {
  size: number;
  color: string;
}

/** Marks a day of rest that held a streak. */
export function FrozenSnowflake({ size, color }: FrozenSnowflakeProps) {
  const turn = useLoop(TURN);
  const look = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.value * 360}deg` }] }));
  return (
    <Animated.View aria-hidden style={[{ width: size, height: size }, look]}>
      <Icon name="snow" size={size} color={color} />
    </Animated.View>
  );
}
