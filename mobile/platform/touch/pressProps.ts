import type { PressableProps } from 'react-native';

/** What this platform's touchables need to answer a press at once, by finger and by key. */
export const pressProps = (_role: string | undefined, _selected?: boolean): PressableProps => ({});
