import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Emoji } from '#/components/emoji/Emoji';
import { RAIN_STRIDE, RainField } from './rainSimulation';

interface FallingPoopProps {
  index: number;
  /** Null until the rain begins. */
  sim: SharedValue<number[] | null>;
  size: number;
}

/** One log of the rain, drawn: older phones have no letter for it. */
export function FallingPoop({ index, sim, size }: FallingPoopProps) {
  const look = useAnimatedStyle(() => {
    const at = index * RAIN_STRIDE;
    const read = (field: number) => sim.value?.[at + field] ?? 0;
    return {
      opacity: sim.value ? 1 : 0,
      transform: [
        { translateX: read(RainField.X) - size / 2 },
        { translateY: read(RainField.Y) - size / 2 },
        { rotate: `${read(RainField.Rotation)}rad` },
      ],
    };
  });
  return (
    <Animated.View style={[{ position: 'absolute', width: size, height: size }, look]}>
      <Emoji emoji="🪵" size={size * 0.92} />
    </Animated.View>
  );
}
