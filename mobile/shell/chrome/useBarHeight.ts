import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

/**
 * Follows the height of a bar that floats over the content; to be spread on the bar. One whose tab is away has none, and
 * comes back as it was: the content would jump at each return.
 */
export function useBarHeight(onHeight: (height: number) => void) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  // `onLayout` tells only after the first frame.
  useLayoutEffect(() => {
    const height = ref.current?.getBoundingClientRect().height;
    if (height) onHeight(height);
  }, [onHeight]);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height) onHeight(layout.height);
  };
  return { ref, onLayout };
}
