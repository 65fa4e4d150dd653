import type { PressableProps } from 'react-native';

/** The props with which this platform's touchables answer a press at once, by finger and by key. */
export const pressProps = (_role: string | undefined, _selected?: boolean): PressableProps => ({});
