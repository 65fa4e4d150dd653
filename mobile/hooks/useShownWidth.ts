import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/**
 * How wide a view is, or was when it was last visible. Without the old width, what is drawn to it would be missing
 * for a moment each time the tab returns. 0 before the first layout.
 */
export function useShownWidth() {
  const [width, setWidth] = useState(0);
  const onLayout = useCallback(
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => setWidth((last) => layout.width || last),
    [],
  );
  return [width, onLayout] as const;
}
