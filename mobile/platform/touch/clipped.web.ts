import type { ViewStyle } from 'react-native';

/** Browsers scroll what is merely hidden when something in there gets the focus, such as a control of the next pane. */
export const clipped = { overflow: 'clip' } as unknown as ViewStyle;
