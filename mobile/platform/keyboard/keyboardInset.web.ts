import { useEffect } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { onKeyboardHeight } from './keyboard';

/** How many points of the window's bottom the on-screen keyboard covers. A browser tells where it ends, not how it moves. */
export function useKeyboardInset(): Readonly<SharedValue<number>> {
  const height = useSharedValue(0);
  useEffect(
    () =>
      onKeyboardHeight((next) => {
        height.value = withTiming(next, { duration: 200 });
      }),
    [height],
  );
  return height;
}
