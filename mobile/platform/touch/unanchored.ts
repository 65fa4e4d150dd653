import type { ViewStyle } from 'react-native';

/** The content may change its order without the page scrolling along. Phones don't scroll then anyway. */
export const unanchored: ViewStyle = {};
