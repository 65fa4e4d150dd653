import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Icon } from '#/components/type/Icon';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { CrownIcon } from '#/shell/glyphs/CrownIcon';

const MOTION = { duration: 1600, easing: Easing.linear };

/** A trophy rises, and a crown tumbles onto it. */
export function GoalCrownIntroMark({ size, accent }: { size: number; accent: string }) {
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(0);
  useEffect(() => progress.set(reducedMotion ? 1 : withTiming(1, MOTION)), [progress, reducedMotion]);
  const way = size * 0.5;
  const along = (steps: readonly number[], values: readonly number[]) => {
    'worklet';
    return interpolate(progress.value, steps, values, 'clamp');
  };
  const rising = useAnimatedStyle(() => {
    const steps = [0, 0.44, 0.68, 1];
    return {
      opacity: along([0, 0.18], [0, 1]),
      transform: [
        { translateY: along(steps, [32, -10, 2, 0]) },
        { scale: along(steps, [0.82, 1.07, 0.985, 1]) },
        { rotate: `${along(steps, [-2, 1.5, -0.4, 0])}deg` },
      ],
    };
  });
  const swooping = useAnimatedStyle(() => {
    const steps = [0, 0.3, 0.52, 0.69, 0.82, 0.91, 1];
    return {
      opacity: along([0, 0.13], [0, 1]),
      transform: [
        { translateX: along(steps, [-1.02 * way, -0.42 * way, 0.45 * way, 0.04 * way, 0, 0, 0]) },
        { translateY: along(steps, [-0.9 * way, -0.58 * way, -0.75 * way, -0.18 * way, 6, -4, 0]) },
        { rotate: `${along(steps, [-34, 22, -18, 12, -4, 2, 0])}deg` },
        { scale: along(steps, [0.56, 0.78, 1.04, 1.12, 0.98, 1.02, 1]) },
      ],
    };
  });
  return (
    <View aria-hidden style={[styles.mark, { width: size, height: size }]}>
      <Animated.View style={rising}>
        <Icon name="trophy" size={size * 0.6} color={accent} />
      </Animated.View>
      <Animated.View style={[styles.crown, swooping]}>
        <CrownIcon size={size * 0.36} color={accent} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', justifyContent: 'flex-end' },
  crown: { position: 'absolute', top: 0 },
});
