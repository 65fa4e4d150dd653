import { Easing } from 'react-native-reanimated';

/** How the keyboard comes and goes; what stands on it moves along. */
export const KEYBOARD_SLIDE = { duration: 220, easing: Easing.out(Easing.cubic) };
