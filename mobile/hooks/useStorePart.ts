import { useRef, useSyncExternalStore } from 'react';
import type { ExternalStore } from '#/lib/stores/createExternalStore';

/** A part of a store's value. The caller is drawn again only when that part changes. */
export function useStorePart<Value, Part>(
  store: Pick<ExternalStore<Value>, 'getSnapshot' | 'subscribe'>,
  select: (value: Value) => Part,
  isEqual: (a: Part, b: Part) => boolean = Object.is,
): Part {
  const last = useRef<{ part: Part } | null>(null);
  const selectNew = rememberLast(select);
  const getPart = () => {
    const part = selectNew(store.getSnapshot());
    const { current } = last;
    if (current && (current.part === part || isEqual(current.part, part))) return current.part;
    last.current = { part };
    return part;
  };
  return useSyncExternalStore(store.subscribe, getPart, getPart);
}

/** Hundreds of cells may follow one store, so none selects from a value that it has seen. */
function rememberLast<Value, Part>(select: (value: Value) => Part) {
  let seen: { value: Value; part: Part } | undefined;
  return (value: Value) => {
    if (!seen || !Object.is(seen.value, value)) seen = { value, part: select(value) };
    return seen.part;
  };
}
