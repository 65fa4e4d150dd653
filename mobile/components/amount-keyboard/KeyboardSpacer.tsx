import { View } from 'react-native';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useAmountKeyboard } from './useCorvantaKeyboard';

/** At the end of a scroll view: lets its last fields rise above the keyboard. */
export function KeyboardSpacer() {
  const keyboard = useAmountKeyboard();
  if (!keyboard) throw new Error('KeyboardSpacer needs a <CorvantaKeyboardProvider> above it.');
  return <View style={{ height: useExternalStore(keyboard.height) }} />;
}
