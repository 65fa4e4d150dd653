import { useSyncExternalStore } from 'react';
import type { ExternalStore } from './createExternalStore';

/** The store's value; the screen is drawn again when it changes. */
export const useExternalStore = <Value>(store: Pick<ExternalStore<Value>, 'subscribe' | 'getSnapshot'>) =>
  useSyncExternalStore(store.subscribe, store.getSnapshot, store.getSnapshot);
