import type { Insets, ViewStyle } from 'react-native';

const everySide = (reach: number): Insets => ({ top: reach, right: reach, bottom: reach, left: reach });

/** Touch margins for small icon buttons. */
export const HIT_SLOP_8 = everySide(8);
export const HIT_SLOP_10 = everySide(10);
export const HIT_SLOP_12 = everySide(12);

export const FULL_SIZE = { width: '100%', height: '100%' } as const;
export const FLEX_1: ViewStyle = { flex: 1 };

export const NOOP = () => {};
