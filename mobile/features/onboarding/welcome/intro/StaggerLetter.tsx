import { useEffect } from 'react';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
} from 'react-native-reanimated';
import { displayStyle } from '../type/displayType';

interface StaggerLetterProps {
  letter: string;
  /** Its place in the word. */
  index: number;
  size: number;
  color: string;
  /** From how far below it comes. */
  travel: number;
  reduceMotion: boolean;
}

const SPRING = { damping: 12, stiffness: 145, mass: 0.9 };
const FIRST_MS = 120;
const STEP_MS = 55;

/** A letter that springs up into its word. */
export function StaggerLetter({ letter, index, size, color, travel, reduceMotion }: StaggerLetterProps) {
  const arrived = useSharedValue(reduceMotion ? 1 : 0);
  useEffect(() => {
    arrived.set(reduceMotion ? 1 : withDelay(FIRST_MS + STEP_MS * index, withSpring(1, SPRING)));
  }, [arrived, index, reduceMotion]);
  const springing = useAnimatedStyle(
    () => ({
      opacity: interpolate(arrived.value, [0, 0.25], [0, 1], 'clamp'),
      transform: [
        { translateY: (1 - arrived.value) * travel },
        { scaleY: interpolate(arrived.value, [0, 1], [1.45, 1], 'clamp') },
      ],
    }),
    [travel],
  );
  return (
    <Animated.Text style={[displayStyle(size, color), { transformOrigin: 'bottom' }, springing]}>
      {letter}
    </Animated.Text>
  );
}
