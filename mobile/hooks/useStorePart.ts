import { useRef, useSyncExternalStore } from 'react';
import type { ExternalStore } from '#/lib/stores/createExternalStore';

/** A part of a store's value. The caller is drawn again only when that part changes. */
export function useStorePart<Value, Part>(
  store: Pick<ExternalStore<Value>, 'getSnapshot' | 'subscribe'>,
  select: (value: Value) => Part,
  isEqual: (a: Part, b: Part) => boolean = Object.is,
): Part {
  const last = useRef<{ part: Part } | null>(null);
  const getPart = () => {
    const part = select(store.getSnapshot());
    if (!last.current || !isEqual(last.current.part, part)) last.current = { part };
    return last.current.part;
  };
  return useSyncExternalStore(store.subscribe, getPart, getPart);
}
