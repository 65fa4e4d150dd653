import type { ViewStyle } from 'react-native';

/**
 * Browsers scroll to hidden content when something in it gets the focus, such as a control of the next pane. `clip`
 * prevents that.
 */
export const clipped = { overflow: 'clip' } as unknown as ViewStyle;
