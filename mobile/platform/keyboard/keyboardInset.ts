import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { type SharedValue, useDerivedValue } from 'react-native-reanimated';

/** How many points of the window's bottom the on-screen keyboard covers, frame by frame while it moves. */
export function useKeyboardInset(): Readonly<SharedValue<number>> {
  const { height } = useReanimatedKeyboardAnimation();
  return useDerivedValue(() => -height.value);
}
