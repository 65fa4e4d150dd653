/*
 * Resolves class names and dims a press target through a style function that runs with the press
 * state. The pressed opacity stands last in the list, so it overrides one from `className` or
 * `style`.
 */
import { utilityStyle } from '../type/utilityStyle';
import { PRESSED_OPACITY } from './pressHaptics';
import { PressTarget, type PressTargetProps } from './PressTarget';

export interface PressableOpacityProps extends PressTargetProps {
  /** The opacity while pressed. */
  activeOpacity?: number | undefined;
  className?: string | undefined;
}

/** A touchable that dims while pressed. */
export function PressableOpacity({
  activeOpacity = PRESSED_OPACITY,
  className,
  style,
  ...props
}: PressableOpacityProps) {
  return (
    <PressTarget
      {...props}
      style={(state) => [
        utilityStyle(className),
        typeof style === 'function' ? style(state) : style,
        state.pressed && { opacity: activeOpacity },
      ]}
    />
  );
}
