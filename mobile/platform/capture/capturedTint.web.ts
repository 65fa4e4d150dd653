import type { ViewStyle } from 'react-native';

/** As light falls on the picture, where plain colour would hide its shape. */
export const capturedTint: ViewStyle = { mixBlendMode: 'multiply' };
