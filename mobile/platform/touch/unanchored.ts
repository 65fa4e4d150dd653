import type { ViewStyle } from 'react-native';

/** What is inside may change its order without the page scrolling along. Phones don't scroll then. */
export const unanchored: ViewStyle = {};
