import type { ViewStyle } from 'react-native';

/** How a colour lies on a picture. `captureAsPng` leaves out how views are blended. */
export const capturedTint: ViewStyle = { opacity: 0.6 };
