import type { Insets } from 'react-native';

/** The phone's touchables reach beyond their bounds by themselves: `hitSlop` does it. */
export const TouchMargin = (_props: { reach: Insets }) => null;
