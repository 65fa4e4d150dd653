import { View } from 'react-native';
import { dockRoom } from '#/components/docked/dockRoom';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useAmountKeyboard } from './useCorvantaKeyboard';

/** At the end of a scroll view: lets its last fields rise above the keyboard. */
export function KeyboardSpacer() {
  const keyboard = useAmountKeyboard();
  if (!keyboard) throw new Error('KeyboardSpacer needs a <CorvantaKeyboardProvider> above it.');
  const height = useExternalStore(keyboard.height);
  const floating = useExternalStore(dockRoom.maximum);
  return <View style={{ height: height > 0 ? height + floating : 0 }} />;
}
