import type { ViewStyle } from 'react-native';

/** Phones tell how large people want their letters. */
export const wholeWords: ViewStyle = {};
