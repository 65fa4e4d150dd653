import { Keyboard, TextInput } from 'react-native';

export const hideKeyboard = () => Keyboard.dismiss();

/** Whether a text field has the focus. */
export const isTyping = () => TextInput.State.currentlyFocusedInput() != null;

/** Tells how many points of the window's bottom the keyboard covers, 0 when it hides. Returns the function that stops it. */
export function onKeyboardHeight(listener: (height: number) => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', (event) => listener(event.endCoordinates.height)),
    Keyboard.addListener('keyboardDidHide', () => listener(0)),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}
