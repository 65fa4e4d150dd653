/*
 * Animates one word with two values of its own. Arrival lifts it into place and brings it up from
 * its floor, and tone follows the ink whenever that changes. The opacity is their product, so a
 * word can be dimmed while it is still arriving.
 */
import { useEffect } from 'react';
import type { TextStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface WordProps {
  text: string;
  type: TextStyle;
  color: string;
  gap: number;
  /** How dark it is once it has arrived, from 0 to 1. */
  ink: number;
  /** How much of that it has before. */
  floor: number;
  /**
   * How far below its place the word begins.
   */
  rise: number;
  delay?: number;
}

const ARRIVE = { duration: 280, easing: Easing.out(Easing.cubic) };

export function Word({ text, type, color, gap, ink, floor, rise, delay = 0 }: WordProps) {
  const reducedMotion = useReducedMotion();
  const arrival = useSharedValue(0);
  // Begins at the first ink, so a new word has only its arrival to play.
  const tone = useSharedValue(ink);
  useEffect(() => {
    arrival.set(reducedMotion ? 1 : withDelay(delay, withTiming(1, ARRIVE)));
  }, [arrival, delay, reducedMotion]);
  useEffect(() => tone.set(withTiming(ink, { duration: 260 })), [ink, tone]);
  // With a floor of 0.25 and an ink of 0.88, the opacity goes from 0.22 to 0.88.
  const drawn = useAnimatedStyle(() => ({
    opacity: (floor + (1 - floor) * arrival.value) * tone.value,
    transform: [{ translateY: (1 - arrival.value) * rise }],
  }));
  return (
    <Animated.View style={[{ marginRight: gap }, drawn]}>
      <Text color={color} style={type}>
        {text}
      </Text>
    </Animated.View>
  );
}
