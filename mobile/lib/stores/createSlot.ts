import { createExternalStore } from './createExternalStore';
import { useExternalStore } from './useExternalStore';

/** A place that features on higher floors fill with functions or components. */
export interface Slot<Lines extends object> {
  /** Adds these entries or replaces existing ones. Returns a function that removes them. */
  fill: (lines: Partial<Lines>) => () => void;
  get: () => Lines;
  /** For screens, which are drawn again when an entry changes. */
  use: () => Lines;
}

/** `empty` is used until a feature fills the slot. */
export function createSlot<Lines extends object>(empty: Lines): Slot<Lines> {
  const store = createExternalStore({ initialValue: empty });
  return {
    fill(lines) {
      store.update((current) => ({ ...current, ...lines }));
      return () => store.update((current) => withoutLines(current, lines, empty));
    },
    get: store.getSnapshot,
    use: () => useExternalStore(store),
  };
}

/** Entries that another caller has replaced since stay. */
function withoutLines<Lines extends object>(current: Lines, lines: Partial<Lines>, empty: Lines): Lines {
  const left = { ...current };
  for (const name of Object.keys(lines) as (keyof Lines)[]) {
    if (current[name] === lines[name]) left[name] = empty[name];
  }
  return left;
}
