import { type ComponentRef, type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

interface ListCellProps extends ViewProps {
  ref: RefObject<ComponentRef<typeof View> | null>;
  index: number;
}

/**
 * A list that uses its rows again leaves them in any order in the page, and a browser goes by that order with the keyboard
 * and the screen reader. Those that know a reading order go by the rows' own.
 */
export function ListCell({ ref, index, style, ...props }: ListCellProps) {
  useLayoutEffect(() => {
    const cell: unknown = ref.current;
    if (!(cell instanceof HTMLElement)) return;
    cell.parentElement?.style.setProperty('reading-flow', 'source-order');
    // Chromium's keyboard follows a changed order by itself, its screen reader only with a change of another kind.
    cell.setAttribute('role', 'none');
    cell.removeAttribute('role');
  }, [index, ref]);
  const place: object = { readingOrder: String(index) };
  return <View {...props} ref={ref} style={[style, place as ViewStyle]} />;
}
