import type { QuickAction } from './quickAction';

/** Only a phone's home screen has such a menu. */
export const setQuickActions = (_actions: readonly QuickAction[]): Promise<void> => Promise.resolve();

export const onQuickAction =
  (_listener: (id: string) => void): (() => void) =>
  () => {};
