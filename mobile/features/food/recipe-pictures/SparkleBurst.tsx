import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { Icon } from '#/components/type/Icon';

interface Sparkle {
  /** A part of the burst. */
  delay: number;
  /** Where it flies to, in parts of the picture's size. */
  x: number;
  y: number;
  size: number;
}

const SPARKLES: readonly Sparkle[] = [
  { delay: 0, x: -0.46, y: -0.34, size: 22 },
  { delay: 0.08, x: 0.44, y: -0.4, size: 18 },
  { delay: 0.16, x: 0.5, y: 0.12, size: 14 },
  { delay: 0.22, x: -0.5, y: 0.18, size: 16 },
  { delay: 0.3, x: 0.28, y: 0.44, size: 20 },
  { delay: 0.36, x: -0.24, y: 0.46, size: 14 },
];

interface SparkleBurstProps {
  progress: SharedValue<number>;
  size: number;
  color: string;
}

export const SparkleBurst = ({ progress, size, color }: SparkleBurstProps) =>
  SPARKLES.map((sparkle) => (
    <FlyingSparkle key={sparkle.delay} sparkle={sparkle} progress={progress} reach={size} color={color} />
  ));

interface FlyingSparkleProps {
  sparkle: Sparkle;
  progress: SharedValue<number>;
  reach: number;
  color: string;
}

function FlyingSparkle({ sparkle, progress, reach, color }: FlyingSparkleProps) {
  const { delay, x, y, size } = sparkle;
  const motion = useAnimatedStyle(() => {
    const along = (times: number[], values: number[]) =>
      interpolate(
        progress.value,
        times.map((time) => delay + time),
        values,
        Extrapolation.CLAMP,
      );
    return {
      opacity: along([0, 0.2, 0.6], [0, 1, 0]),
      transform: [
        { translateX: along([0, 0.6], [0, x * reach]) },
        { translateY: along([0, 0.6], [0, y * reach]) },
        { scale: along([0, 0.3, 0.6], [0.2, 1, 0.3]) },
      ],
    };
  });
  return (
    <Animated.View style={[styles.sparkle, motion]}>
      <Icon name="sparkles" size={size} color={color} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ sparkle: { position: 'absolute', pointerEvents: 'none' } });
