import type { ViewStyle } from 'react-native';

/** Browsers scroll what is merely hidden, when they bring something into view that has the focus. */
export const clipped = { overflow: 'clip' } as unknown as ViewStyle;
