import type { ViewProps } from 'react-native';

/** Browsers allow no buttons in a slider. */
export const stepperRole: ViewProps = { role: 'spinbutton' };
