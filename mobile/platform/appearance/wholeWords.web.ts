import type { ViewStyle } from 'react-native';

/** For texts in a row that wraps: where letters are large, they go below it before a word is broken. */
export const wholeWords = { minWidth: 'min-content' } as unknown as ViewStyle;
