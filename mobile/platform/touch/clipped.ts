import type { ViewStyle } from 'react-native';

/** Cuts off what sticks out. */
export const clipped: ViewStyle = { overflow: 'hidden' };
