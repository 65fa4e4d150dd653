/*
 * Keeps a press as a shared value from 0 to 1, which the animated style turns into a scale.
 * Touching down takes it to 1 in 80 ms, and letting go springs it back; the caller's handlers run
 * once the animation is started.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { ownTransform } from './ownTransform';
import { PressTarget, type PressTargetProps } from './PressTarget';

interface ScalingPressTargetProps extends Omit<PressTargetProps, 'style'> {
  pressedScale: number;
  style: StyleProp<ViewStyle>;
}

const AnimatedPressTarget = Animated.createAnimatedComponent(PressTarget);
const RELEASE = { damping: 18, stiffness: 420, mass: 0.6 };

/** Changes its size while pressed. The animation runs without the JavaScript thread. */
export function ScalingPressTarget({
  pressedScale,
  style,
  onPressIn,
  onPressOut,
  ...props
}: ScalingPressTargetProps) {
  const pressed = useSharedValue(0);
  const shrink = 1 - pressedScale;
  const own = ownTransform(style);
  // The later transform replaces the one in `style`, so `own` is repeated here. With
  // `pressedScale` 0.96, the scale is 0.98 halfway.
  const animatedStyle = useAnimatedStyle(() => ({
    transform: [...own, { scale: 1 - shrink * pressed.value }],
  }));
  return (
    <AnimatedPressTarget
      {...props}
      style={[style, animatedStyle]}
      onPressIn={(event) => {
        pressed.set(withTiming(1, { duration: 80 }));
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        pressed.set(withSpring(0, RELEASE));
        onPressOut?.(event);
      }}
    />
  );
}
