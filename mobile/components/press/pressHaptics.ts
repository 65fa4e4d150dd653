/*
 * Maps the name of a haptic to a call on the haptics module, and wraps press handlers so that this
 * call comes first.
 */
import { haptics } from '#/lib/haptics/haptics';
import type { ImpactWeight, NotificationKind } from '#/platform/haptics/haptics';

export const PRESSED_OPACITY = 0.7;
export const PRESSED_SCALE = 0.96;

export type PressHaptic = 'none' | 'selection' | ImpactWeight | NotificationKind;

export function firePressHaptic(kind: PressHaptic) {
  switch (kind) {
    case 'none':
      return;
    case 'selection':
      haptics.selection();
      return;
    case 'light':
    case 'medium':
    case 'heavy':
      haptics.impact(kind);
      return;
    case 'success':
    case 'warning':
    case 'error':
      haptics.notification(kind);
  }
}

/** Adds the vibration to a press handler. Without a handler there is none. */
export function withPressHaptic<Event>(
  haptic: PressHaptic,
  onPress: ((event: Event) => void) | null | undefined,
): ((event: Event) => void) | undefined {
  // With 'none' the handler is passed on as it is; other kinds give a new function on each call.
  // Null becomes undefined, so the result is a function or nothing.
  if (haptic === 'none' || !onPress) return onPress ?? undefined;
  return (event) => {
    firePressHaptic(haptic);
    onPress(event);
  };
}
