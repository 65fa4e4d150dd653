import type { StyleProp, ViewStyle } from 'react-native';
import { ownTransform } from './ownTransform';
import { PressTarget, type PressTargetProps } from './PressTarget';

interface ScalingPressTargetProps extends Omit<PressTargetProps, 'style'> {
  pressedScale: number;
  style: StyleProp<ViewStyle>;
}

/** The browser moves between two sizes by itself, so the first screen needs no animation library. */
const MOTION: object = { transitionProperty: 'transform', transitionDuration: '120ms' };

/** Changes its size while pressed. */
export function ScalingPressTarget({ pressedScale, style, ...props }: ScalingPressTargetProps) {
  return (
    <PressTarget
      {...props}
      style={({ pressed }) => [
        style,
        MOTION,
        { transform: [...ownTransform(style), { scale: pressed ? pressedScale : 1 }] },
      ]}
    />
  );
}
