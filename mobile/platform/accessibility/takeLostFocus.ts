import type { ViewInstance } from 'react-native';

/** Phones move the screen reader's focus to what is near by themselves. */
export const takeLostFocus =
  (_view: ViewInstance | null, _isUrgent = false) =>
  () => {};
