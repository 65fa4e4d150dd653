import type { ViewProps } from 'react-native';

/** Phones turn what is `adjustable`, and nothing with another role. */
export const stepperRole: ViewProps = {};
