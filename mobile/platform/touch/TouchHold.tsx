import { View, type ViewProps } from 'react-native';

/** While touches are held, a drag that begins on a `TouchHold` scrolls nothing. Phones see to that by themselves. */
export const holdTouches = (_isHeld: boolean): void => {};

export const TouchHold = (props: ViewProps) => <View {...props} />;
