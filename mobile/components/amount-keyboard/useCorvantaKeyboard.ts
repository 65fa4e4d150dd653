import { createContext, use, useCallback, useMemo, useSyncExternalStore } from 'react';
import { isGlobalCorvantaKeyboardVisible } from '#/components/keyboard/globalKeyboard';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { AmountKeyboard } from './createAmountKeyboard';

export const AmountKeyboardContext = createContext<AmountKeyboard | null>(null);

/** The keyboard object, for components that follow one of its parts. */
export const useAmountKeyboard = () => use(AmountKeyboardContext);

export function useOptionalCorvantaKeyboard() {
  const keyboard = useAmountKeyboard();
  const request = useExternalStore(keyboard?.request ?? NOTHING);
  const keyboardHeight = useExternalStore(keyboard?.height ?? NO_HEIGHT);
  return useMemo(
    () =>
      keyboard && {
        isVisible: request !== null,
        activeInputId: request?.inputId ?? null,
        keyboardHeight,
        request,
        getFields: keyboard.getFields,
        showKeyboard: keyboard.showKeyboard,
        dismissKeyboardCommitting: keyboard.dismissKeyboardCommitting,
      },
    [keyboard, keyboardHeight, request],
  );
}

const NOTHING = { subscribe: () => () => {}, getSnapshot: () => null };
const NO_HEIGHT = { subscribe: () => () => {}, getSnapshot: () => 0 };

/** What never changes while the screen lives, so that fields are not drawn again with the keyboard. */
export const useOptionalCorvantaKeyboardActions = (): Pick<
  AmountKeyboard,
  'showKeyboard' | 'replan' | 'dismissKeyboardCommitting' | 'registerField'
> | null => useAmountKeyboard();

/** Whether the open keyboard types into this field. */
export const useIsFieldKeyboardActive = (inputId: string) =>
  useKeyboardAnswer((keyboard) => keyboard.request.getSnapshot()?.inputId === inputId);

/** Whether the open keyboard types into another field of the same set. */
export const useIsFieldKeyboardPaired = (inputId: string) =>
  useKeyboardAnswer((keyboard) => {
    const served = keyboard.request.getSnapshot();
    if (!served?.groupId || served.inputId === inputId) return false;
    const field = keyboard.getField(inputId);
    return field?.groupId === served.groupId && field.setNumber === served.setNumber;
  });

function useKeyboardAnswer(ask: (keyboard: AmountKeyboard) => boolean): boolean {
  const keyboard = useAmountKeyboard();
  const answer = () => keyboard !== null && ask(keyboard);
  return useSyncExternalStore(keyboard?.request.subscribe ?? NOTHING.subscribe, answer, answer);
}

export function useDismissKeyboardIfOpen(): () => void {
  const keyboard = useAmountKeyboard();
  return useCallback(() => {
    if (isGlobalCorvantaKeyboardVisible()) keyboard?.dismissKeyboardCommitting();
  }, [keyboard]);
}

/** Wraps press handlers so that what was typed is committed before they run. */
export function useWrapPressWithDismissKeyboard() {
  const dismiss = useDismissKeyboardIfOpen();
  return useCallback(
    <Args extends unknown[]>(onPress?: ((...args: Args) => void) | null) =>
      (...args: Args) => {
        dismiss();
        onPress?.(...args);
      },
    [dismiss],
  );
}
