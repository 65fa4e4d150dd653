import type { BarText } from './barText';

/** A browser draws its own bar. */
export const showStatusBarText = (_text: BarText) => {};

export const claimStatusBarText = (_text: BarText) => () => {};
