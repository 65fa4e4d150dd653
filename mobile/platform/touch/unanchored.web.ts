import type { ViewStyle } from 'react-native';

/** Browsers keep one row in its place when those around it change, and scroll the page after a row that was moved. */
export const unanchored = { overflowAnchor: 'none' } as unknown as ViewStyle;
