import type { StyleProp, ViewStyle } from 'react-native';
import { utilityStyle } from '../type/utilityStyle';
import { PressTargetParentContext, useInnerPressTargets } from './parentPressTarget';
import { PRESSED_SCALE } from './pressHaptics';
import type { PressTargetProps } from './PressTarget';
import { ScalingPressTarget } from './ScalingPressTarget';
import { useReducedMotion } from '#/hooks/useReducedMotion';

export interface PressableScaleProps extends Omit<PressTargetProps, 'style'> {
  /** The scale while pressed; 1 keeps its size. */
  scaleTo?: number | undefined;
  style?: StyleProp<ViewStyle>;
  className?: string | undefined;
}

/** A press surface that shrinks a little under the finger. */
export function PressableScale({
  scaleTo = PRESSED_SCALE,
  haptic = 'selection',
  style,
  className,
  children,
  ...props
}: PressableScaleProps) {
  const reducedMotion = useReducedMotion();
  const inner = useInnerPressTargets();
  return (
    <ScalingPressTarget
      {...props}
      haptic={haptic}
      // A surface that was one element to screen readers would hide the targets inside it.
      accessible={inner.count === 0}
      pressedScale={reducedMotion ? 1 : scaleTo}
      style={[utilityStyle(className), style]}
    >
      <PressTargetParentContext value={inner.announce}>{children}</PressTargetParentContext>
    </ScalingPressTarget>
  );
}
