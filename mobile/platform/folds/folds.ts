import type { WindowRegion } from './windowRegion';

/** The folds and hinges that cross the window. React Native tells nothing of them, so on phones there are none. */
export const getFolds = (): readonly WindowRegion[] => NONE;

export const onFoldsChange =
  (_listener: () => void): (() => void) =>
  () => {};

const NONE: readonly WindowRegion[] = [];
