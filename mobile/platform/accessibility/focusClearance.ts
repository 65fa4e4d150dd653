import type { ViewStyle } from 'react-native';

/** The edges of a scrolling view that bars cover. Phones scroll the focused view into sight by themselves. */
export const focusClearance = (_top: number, _bottom: number): ViewStyle => ({});
