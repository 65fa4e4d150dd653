import { PressableOpacity, type PressableOpacityProps } from '#/components/press/PressableOpacity';

/** A press area around something small, or nothing to press while there is no handler. */
export const TouchTarget = ({ onPress, disabled, hitSlop = 12, ...props }: PressableOpacityProps) => (
  <PressableOpacity
    activeOpacity={0.72}
    {...props}
    hitSlop={hitSlop}
    onPress={onPress}
    disabled={disabled || !onPress}
  />
);
