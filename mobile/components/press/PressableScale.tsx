import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { utilityStyle } from '../type/utilityStyle';
import { PressTargetParentContext, useInnerPressTargets } from './parentPressTarget';
import { PRESSED_SCALE } from './pressHaptics';
import { PressTarget, type PressTargetProps } from './PressTarget';
import { useReducedMotion } from './useReducedMotion';

export interface PressableScaleProps extends Omit<PressTargetProps, 'style'> {
  /** The scale while pressed; 1 keeps its size. */
  scaleTo?: number | undefined;
  style?: StyleProp<ViewStyle>;
  className?: string | undefined;
}

const AnimatedPressTarget = Animated.createAnimatedComponent(PressTarget);
const RELEASE = { damping: 18, stiffness: 420, mass: 0.6 };

/** A press surface that shrinks a little under the finger. */
export function PressableScale({
  scaleTo = PRESSED_SCALE,
  haptic = 'selection',
  style,
  className,
  onPressIn,
  onPressOut,
  children,
  ...props
}: PressableScaleProps) {
  const reducedMotion = useReducedMotion();
  const inner = useInnerPressTargets();
  const pressed = useSharedValue(0);
  const shrink = reducedMotion ? 0 : 1 - scaleTo;
  // A slanted pill stays slanted while it shrinks.
  const ownTransform = StyleSheet.flatten(style)?.transform;
  const slant = Array.isArray(ownTransform) ? ownTransform : [];
  const animatedStyle = useAnimatedStyle(() => ({
    transform: [...slant, { scale: 1 - shrink * pressed.value }],
  }));

  return (
    <AnimatedPressTarget
      {...props}
      haptic={haptic}
      // A surface that was one element to screen readers would hide the targets inside it.
      accessible={inner.count === 0}
      style={[utilityStyle(className), style, animatedStyle]}
      onPressIn={(event) => {
        pressed.set(withTiming(1, { duration: 80 }));
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        pressed.set(withSpring(0, RELEASE));
        onPressOut?.(event);
      }}
    >
      <PressTargetParentContext value={inner.announce}>{children}</PressTargetParentContext>
    </AnimatedPressTarget>
  );
}
