import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Reports the height of a bar that floats over the content; spread the result on the bar. A bar whose tab is hidden
 * has no height, and reporting that would make the content jump when the tab returns.
 */
export function useBarHeight(onHeight: (height: number) => void) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const { top } = useSafeAreaInsets();
  // `onLayout` reports only after the first frame, and not what has changed while another screen lay above.
  useLayoutEffect(() => {
    const height = ref.current?.getBoundingClientRect().height;
    if (height) onHeight(height);
  }, [onHeight, top]);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height) onHeight(layout.height);
  };
  return { ref, onLayout };
}
