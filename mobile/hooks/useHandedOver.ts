import { useEffect } from 'react';
import type { ExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** What was handed to a screen by whoever has opened it. It is forgotten with the screen, so that the next visit begins without. */
export function useHandedOver<Value>(store: ExternalStore<Value | null>): Value | null {
  const value = useExternalStore(store);
  useEffect(() => () => void store.update((now) => (now === value ? null : now)), [store, value]);
  return value;
}
