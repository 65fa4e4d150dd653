import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use, useEffect, useState } from 'react';
import { onWorkspaceLeft } from '#/components/keyboard/globalKeyboard';
import { createAmountKeyboard } from './createAmountKeyboard';
import { hydrateKeyboardTabMemory } from './keyboardTabMemory';
import { hydrateBarWeightMemory } from './plates/barWeightMemory';
import { AmountKeyboardContext } from './useCorvantaKeyboard';

/** Gives the fields of a screen the app's own keyboard. Place one `CorvantaKeyboard` inside, after the content. */
export function CorvantaKeyboardProvider({ children }: { children: ReactNode }) {
  const [keyboard] = useState(createAmountKeyboard);
  const navigation = use(NavigationContext);

  useEffect(() => {
    void hydrateKeyboardTabMemory();
    void hydrateBarWeightMemory();
  }, []);

  // Whatever covers or removes the screen, the app must not believe that a keyboard is still open.
  useEffect(() => {
    const close = keyboard.dismissKeyboardCommitting;
    const stops = [navigation?.addListener('blur', close), onWorkspaceLeft.add(close)];
    return () => {
      stops.forEach((stop) => stop?.());
      close();
    };
  }, [keyboard, navigation]);

  return <AmountKeyboardContext value={keyboard}>{children}</AmountKeyboardContext>;
}
