import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { peekDeviceItem, keepDeviceItem } from '#/lib/stores/deviceItems';

type BreakdownView = 'gallery' | 'list';

const KEY = 'goals-breakdown-view';
const readView = (stored: unknown): BreakdownView => (stored === 'list' ? 'list' : 'gallery');

/** How the person looks at the progress of their goals. */
const breakdownView = createPersistedExternalStore<BreakdownView>({
  initialValue: 'gallery',
  read: () => peekDeviceItem(KEY),
  write: (text) => keepDeviceItem(KEY, text),
  parse: (text) => text,
  serialize: (view) => view,
  sanitize: readView,
});

export const setGoalBreakdownView = (view: string) => void breakdownView.set(readView(view));
export const useGoalBreakdownView = () => useExternalStore(breakdownView);
