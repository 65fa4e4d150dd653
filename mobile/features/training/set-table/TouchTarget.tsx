import { PressableOpacity, type PressableOpacityProps } from '#/components/press/PressableOpacity';

/** A larger press area around something small. Without a handler it can't be pressed. */
export const TouchTarget = ({ onPress, disabled, hitSlop = 12, ...props }: PressableOpacityProps) => (
  <PressableOpacity
    activeOpacity={0.72}
    {...props}
    hitSlop={hitSlop}
    onPress={onPress}
    disabled={disabled || !onPress}
  />
);
