import { Easing } from 'react-native-reanimated';

/** How the keyboard appears and disappears. Elements above it move along. */
export const KEYBOARD_SLIDE = { duration: 220, easing: Easing.out(Easing.cubic) };
