import type { ViewProps } from 'react-native';

/** Browsers go through what is drawn, piece by piece. */
export const heardAs = (_text: string): ViewProps => ({});
