import type { ViewStyle } from 'react-native';

/** Cuts off what sticks out, touch margins among it, and stays in its place. */
export const clipped: ViewStyle = { overflow: 'hidden' };
