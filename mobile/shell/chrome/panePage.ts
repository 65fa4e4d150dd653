import type { ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '#/components/type/tokens';

/** A page in the second column, laid out as if it had the window to itself. */
export const PANE_PAGE_TOP_INSET = 24;
export const PANE_HEADER_INSET = 28;
export const PANE_COVER_HEIGHT = 210;

export const PANE_COVER_STYLE: ViewStyle = {
  height: PANE_COVER_HEIGHT,
  marginTop: spacing.md,
  marginHorizontal: spacing.lg,
  borderRadius: 20,
  borderCurve: 'continuous',
};

export function usePanePageInsets() {
  const { bottom } = useSafeAreaInsets();
  return { top: PANE_PAGE_TOP_INSET, bottom, left: 0, right: 0 };
}
