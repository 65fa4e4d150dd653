import type { ViewStyle } from 'react-native';

/** The edges of a scrolling view that bars cover. Phones bring what has the focus into sight by themselves. */
export const focusClearance = (_top: number, _bottom: number): ViewStyle => ({});
