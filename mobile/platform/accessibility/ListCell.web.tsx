import { type ComponentRef, type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

interface ListCellProps extends ViewProps {
  ref: RefObject<ComponentRef<typeof View> | null>;
  index: number;
}

/**
 * A list that recycles its rows leaves them in any order in the page. Browsers follow that order with the keyboard
 * and the screen reader. Those that support a reading order follow the rows' own.
 */
export function ListCell({ ref, index, style, ...props }: ListCellProps) {
  useLayoutEffect(() => {
    const cell: unknown = ref.current;
    if (!(cell instanceof HTMLElement)) return;
    cell.parentElement?.style.setProperty('reading-flow', 'source-order');
    // Chromium's screen reader notices a changed order only together with another change, so the role is set again.
    cell.setAttribute('role', 'none');
    cell.removeAttribute('role');
  }, [index, ref]);
  const place: object = { readingOrder: String(index) };
  return <View {...props} ref={ref} style={[style, place as ViewStyle]} />;
}
