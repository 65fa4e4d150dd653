import type { ViewProps } from 'react-native';

/** Phones read one text for all that is drawn in a touchable. This one says more than they would find there. */
export const heardAs = (text: string): ViewProps => ({ accessibilityLabel: text });
