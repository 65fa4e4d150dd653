import type { ViewStyle } from 'react-native';

/** Browsers scroll to what gets the focus, but they don't know of the bars that float over a view's edges. */
export const focusClearance = (top: number, bottom: number) =>
  ({ scrollPaddingTop: top, scrollPaddingBottom: bottom }) as ViewStyle;
