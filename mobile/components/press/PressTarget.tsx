/*
 * Draws a React Native `Pressable` and fills in what its props leave open: a role, equal insets
 * from a plain number, `aria-` properties from the state object and a hold handler from context.
 * The remaining props are spread over the derived ones, so an `aria-busy` passed directly wins
 * over the one in `accessibilityState`.
 */
import { type ReactNode, type Ref, use } from 'react';
import {
  type AccessibilityState,
  type Insets,
  Pressable,
  type PressableInstance,
  type PressableProps,
} from 'react-native';
import { hintedRef } from '#/platform/accessibility/hintedRef';
import { pressProps } from '#/platform/touch/pressProps';
import { TouchMargin } from '#/platform/touch/TouchMargin';
import { type PressHaptic, withPressHaptic } from './pressHaptics';
import { HoldThroughContext } from './HoldThroughContext';
import { useAnnounceToParentPressTarget } from './parentPressTarget';

export interface PressTargetProps extends Omit<PressableProps, 'children' | 'hitSlop' | 'className'> {
  ref?: Ref<PressableInstance> | undefined;
  children?: ReactNode;
  /** Felt just before `onPress` runs. */
  haptic?: PressHaptic | undefined;
  /** Takes touches this far beyond the drawn bounds. */
  hitSlop?: number | Insets | undefined;
}

/** What every touchable of the app stands on: feedback, a real touch margin, and a role and state that are spoken. */
export function PressTarget({
  ref,
  haptic = 'none',
  hitSlop,
  onPress,
  accessibilityRole,
  accessibilityState,
  onLongPress,
  children,
  ...props
}: PressTargetProps) {
  const holdThrough = use(HoldThroughContext);
  useAnnounceToParentPressTarget();
  const reach = toInsets(hitSlop);
  // Without a role from the caller, only a target with `onPress` becomes a button; one that has
  // just `onLongPress` gets no role here.
  const role = accessibilityRole ?? (onPress ? 'button' : undefined);
  return (
    <Pressable
      {...pressProps(role, accessibilityState?.selected)}
      {...(role && { accessibilityRole: role })}
      {...toAriaState(accessibilityState)}
      {...(reach && { hitSlop: reach })}
      {...props}
      ref={hintedRef(ref, props.accessibilityHint)}
      onPress={withPressHaptic(haptic, onPress)}
      onLongPress={onLongPress ?? holdThrough}
    >
      {reach && <TouchMargin reach={reach} />}
      {children}
    </Pressable>
  );
}

function toInsets(hitSlop: number | Insets | undefined): Insets | undefined {
  // 8 becomes 8 on all four sides. 0 becomes an object too, so `TouchMargin` is still drawn for
  // it.
  if (typeof hitSlop !== 'number') return hitSlop;
  return { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop };
}

/** Browsers only read the `aria-` properties. Phones read both kinds. */
function toAriaState(state: AccessibilityState | undefined) {
  if (!state) return undefined;
  // False is kept and undefined left out: `{ checked: false }` gives `aria-checked` alone.
  // `selected` has gone to `pressProps` instead.
  return {
    ...(state.checked !== undefined && { 'aria-checked': state.checked }),
    ...(state.expanded !== undefined && { 'aria-expanded': state.expanded }),
    ...(state.busy !== undefined && { 'aria-busy': state.busy }),
    ...(state.disabled !== undefined && { 'aria-disabled': state.disabled }),
  };
}
